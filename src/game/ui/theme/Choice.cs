using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;

namespace Zorvanta.Game.Ui;

/// <summary>The mark of a check box or a radio button.</summary>
public sealed class Choice(Sprite mark, string checkedPicture, string uncheckedPicture) : Component
{
    bool isOn;

    public bool IsOn
    {
        get => isOn;
        set
        {
            isOn = value;
            mark.Name = value ? checkedPicture : uncheckedPicture;
        }
    }

    /// <summary>The player changed it.</summary>
    public Action<bool>? Changed { get; set; }

    internal void Click()
    {
        IsOn = !IsOn;
        Changed?.Invoke(IsOn);
    }
}
