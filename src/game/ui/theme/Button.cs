using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;

namespace Zorvanta.Game.Ui;

/// <summary>Answers the pointer: the object lights up under it, shrinks while it is pressed and fades while it is disabled.</summary>
public sealed class Button : Component
{
    const float PressedScale = 0.95f, DisabledAlpha = 0.38f;

    bool isEnabled = true, isHovered, isPressed;

    /// <summary>What lights up under the pointer.</summary>
    public DisplayObject? Glow { get; init; }

    public ButtonState State =>
        !isEnabled ? ButtonState.Disabled : isPressed ? ButtonState.Pressed : isHovered ? ButtonState.Hover : ButtonState.Normal;

    public bool IsEnabled
    {
        get => isEnabled;
        set
        {
            if (isEnabled == value) return;
            isEnabled = value;
            isPressed = isHovered = false;
            Object.Get<TouchArea>()!.IsEnabled = value;
            Object.Alpha = value ? 1 : DisabledAlpha;
            Show();
        }
    }

    protected override void OnCreated()
    {
        var area = Object.Get<TouchArea>() ?? throw new InvalidOperationException($"The button {Object} has no touch area.");
        area.Hovered += isOver => Set(ref isHovered, isOver);
        area.Pressed += isDown => Set(ref isPressed, isDown);
        area.DragOut += () => Set(ref isPressed, false);
        area.DragOver += () => Set(ref isPressed, true);
    }

    void Set(ref bool field, bool value)
    {
        field = value && isEnabled;
        Show();
    }

    void Show()
    {
        if (Object.Stage == null) return;
        Object.ScaleTo(isPressed ? PressedScale : 1, Motion.Touch, Ease.OutQuad);
        Glow?.FadeTo(isHovered ? 1 : 0, Motion.Touch);
    }
}
