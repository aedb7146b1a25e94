using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;

namespace Zorvanta.Game.Ui;

/// <summary>
/// The visible states of a button: it lights up under the pointer, sinks while it is pressed and fades while it is disabled.
/// </summary>
public sealed class Button : Component
{
    const float PressedScale = 0.95f;

    float lift;
    bool isEnabled = true, isHovered, isPressed;

    /// <summary>Fades in while the pointer is over the button.</summary>
    public DisplayObject? Glow { get; init; }

    /// <summary>Moves from its place above the middle to the same distance below it while the button is pressed.</summary>
    public DisplayObject? Face { get; init; }

    /// <summary>The button's text; null on a button with other contents.</summary>
    public LocalizedText? Caption { get; internal set; }

    public Sprite? Icon { get; internal set; }

    /// <summary>The opacity while disabled. It is higher for buttons that must stay readable.</summary>
    public float DisabledAlpha { get; set; } = 0.38f;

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
