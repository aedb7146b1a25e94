using SkiaSharp;
using Zorvanta.Engine.Display;

namespace Zorvanta.Engine.Widgets;

/// <summary>
/// Shows how far a scroll view has come, and moves it when dragged. It fades away when there is nothing to scroll.
/// </summary>
public sealed class ScrollBar(ScrollView view, float length, float thickness, bool isHorizontal = false) : Widget, IFrameUpdated
{
    readonly SKPaint paint = new() { IsAntialias = true };

    public SKColor TrackColor { get; set; } = SKColors.Transparent;

    public override float Width => isHorizontal ? length : thickness;
    public override float Height => isHorizontal ? thickness : length;

    float Thumb => Math.Max(thickness * 3, length * view.VisibleShare);

    protected override void OnCreated()
    {
        var area = Object.Get<TouchArea>() ?? Object.Add(new TouchArea());
        area.Size = new SKSize(Width + thickness * 2, Height + thickness * 2);
        Object.Alpha = view.Range > 0 ? 1 : 0;
        area.Dragged = by => view.Value += (isHorizontal ? by.X : -by.Y) / Math.Max(1, length - Thumb);
    }

    public void OnFrame(float seconds) =>
        Object.Alpha = Math.Clamp(Object.Alpha + (view.Range > 0 ? seconds : -seconds) * 5, 0, 1);

    public override void Draw(SKCanvas canvas, float alpha)
    {
        float radius = thickness / 2, start = Math.Clamp(view.Value, 0, 1) * (length - Thumb);
        paint.Color = TrackColor.WithAlpha((byte)(TrackColor.Alpha * alpha));
        if (TrackColor.Alpha > 0) canvas.DrawRoundRect(0, 0, Width, Height, radius, radius, paint);
        paint.Color = Color.WithAlpha((byte)(Color.Alpha * alpha));
        if (isHorizontal) canvas.DrawRoundRect(start, 0, Thumb, thickness, radius, radius, paint);
        else canvas.DrawRoundRect(0, start, thickness, Thumb, radius, radius, paint);
    }

    protected internal override void Describe(Look look)
    {
        look.Add(view.Value);
        look.Add(view.VisibleShare);
        look.Add(TrackColor);
    }
}
