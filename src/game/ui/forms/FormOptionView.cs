using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Ui;

/// <summary>
/// A check box or a radio button, in a form or on its own: its mark shows whether it is on. A radio button is one of several:
/// a click switches it on, never off.
/// </summary>
public sealed class FormOptionView(Sprite mark, bool isRadio) : Component
{
    bool isOn;

    /// <summary>Lights up at its edge while the option is on.</summary>
    public Frame? Ground { get; init; }

    /// <summary>What it stands for in a form.</summary>
    public IConfigOption? Option { get; internal set; }

    public bool IsOn
    {
        get => isOn;
        set
        {
            isOn = value;
            mark.Name = $"{(isRadio ? "radiobutton" : "checkbox")}-{(isOn ? "checked" : "unchecked")}";
            Ground?.BorderColor = isOn ? Palette.Brass : Palette.Edge;
        }
    }

    /// <summary>The player clicked it.</summary>
    public Action<bool>? Changed { get; set; }

    /// <summary>Does what a click of the player does.</summary>
    public void SimulateClick()
    {
        IsOn = isRadio || !isOn;
        Changed?.Invoke(isOn);
    }
}
