using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;

namespace Zorvanta.Game.Ui;

/// <summary>A check box or a radio button: its mark shows whether it is on.</summary>
public sealed class Choice(Sprite mark, bool isRadio) : Component
{
    bool isOn, isRadio = isRadio;

    public bool IsOn
    {
        get => isOn;
        set
        {
            isOn = value;
            Show();
        }
    }

    /// <summary>A radio button is one of several: a click switches it on, never off.</summary>
    public bool IsRadio
    {
        get => isRadio;
        set
        {
            isRadio = value;
            Show();
        }
    }

    /// <summary>The player clicked it.</summary>
    public Action<bool>? Changed { get; set; }

    /// <summary>Does what a click of the player does.</summary>
    public void Click()
    {
        IsOn = isRadio || !isOn;
        Changed?.Invoke(isOn);
    }

    void Show() => mark.Name = $"{(isRadio ? "radiobutton" : "checkbox")}-{(isOn ? "checked" : "unchecked")}";
}
