/*
 * Turns the pointer's place into a value and draws it as a filled line with a knob. Presses and
 * drags both lead to Follow, which assigns Value; the setter limits it and reports a change
 * through Changed. Follow and Draw use the same geometry in opposite directions, so they must be
 * changed together.
 */
using SkiaSharp;
using Zorvanta.Engine.Display;

namespace Zorvanta.Engine.Widgets;

/// <summary>A value from 0 to 1 on a line, chosen by pressing or dragging.</summary>
public sealed class Slider : Widget
{
    readonly SKPaint paint = new() { IsAntialias = true };
    float value;

    public Slider() => (Width, Height) = (240, 24);

    public float Value
    {
        get => value;
        set
        {
            value = Math.Clamp(value, 0, 1);
            // An equal value ends here, so a handler of Changed can assign the value it was given
            // without raising it again.
            if (value == this.value) return;
            this.value = value;
            Changed?.Invoke(value);
        }
    }

    public Action<float>? Changed { get; set; }

    public SKColor TrackColor { get; set; } = new(255, 255, 255, 50);
    public SKColor KnobColor { get; set; } = SKColors.White;

    protected override void OnCreated()
    {
        var area = Object.Get<TouchArea>() ?? Object.Add(new TouchArea());
        area.Size = new SKSize(Width + Height, Height * 2);
        area.Pressed = isDown => { if (isDown) Follow(); };
        area.Dragged = _ => Follow();
    }

    public override void Draw(SKCanvas canvas, float alpha)
    {
        // The knob's centre stays half a height away from both ends: at 240 by 24 it moves from 12
        // to 228.
        float knob = Height / 2, middle = Height / 2, track = Height / 6, x = knob + value * (Width - Height);
        paint.Color = TrackColor.WithAlpha((byte)(TrackColor.Alpha * alpha));
        canvas.DrawRoundRect(0, middle - track, Width, track * 2, track, track, paint);
        paint.Color = Color.WithAlpha((byte)(Color.Alpha * alpha));
        canvas.DrawRoundRect(0, middle - track, x, track * 2, track, track, paint);
        paint.Color = KnobColor.WithAlpha((byte)(KnobColor.Alpha * alpha));
        canvas.DrawCircle(x, middle, knob, paint);
    }

    protected internal override void Describe(Look look)
    {
        look.Add(value);
        look.Add(TrackColor);
        look.Add(KnobColor);
    }

    /// <summary>
    /// A pointer 120 from the left edge of a 240 by 24 slider gives (120 - 12) / 216 = 0.5.
    /// </summary>
    void Follow() => Value = (Object.FromStage(Stage.Input.Pointer).X - Box.Left - Height / 2) / (Width - Height);
}
