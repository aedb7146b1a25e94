using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Ui;

/// <summary>A check box or a radio button, in a form or on its own. A click can switch a radio button on, but not off.</summary>
public sealed class FormOptionView(Sprite mark, bool isRadio) : Component
{
    bool isOn;

    /// <summary>The background, whose border is highlighted while the option is on.</summary>
    public Frame? Ground { get; init; }

    /// <summary>The option that it represents in a form.</summary>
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

    /// <summary>Called when the player has clicked it.</summary>
    public Action<bool>? Changed { get; set; }

    /// <summary>Has the same effect as a click.</summary>
    public void SimulateClick()
    {
        IsOn = isRadio || !isOn;
        Changed?.Invoke(isOn);
    }
}
