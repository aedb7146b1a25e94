using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;

namespace Zorvanta.Game.Ui;

/// <summary>
/// Answers the pointer: the object lights up under it, gives way while it is pressed and fades while it is disabled.
/// </summary>
public sealed class Button : Component
{
    const float PressedScale = 0.95f, DisabledAlpha = 0.38f;

    float lift;
    bool isEnabled = true, isHovered, isPressed;

    /// <summary>What lights up under the pointer.</summary>
    public DisplayObject? Glow { get; init; }

    /// <summary>What sinks while the button is pressed, by as much as it stands above the middle.</summary>
    public DisplayObject? Face { get; init; }

    /// <summary>What is written on it; none on a button with other contents.</summary>
    public LocalizedText? Caption { get; internal set; }

    public Sprite? Icon { get; internal set; }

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
        lift = Face?.Y ?? 0;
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
        if (lift != 0) Face!.MoveTo(0, isPressed ? -lift : lift, Motion.Touch, Ease.OutQuad);
        Glow?.FadeTo(isHovered ? 1 : 0, Motion.Touch);
    }
}
