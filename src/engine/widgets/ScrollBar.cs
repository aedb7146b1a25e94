/*
 * Couples a draggable thumb with a scroll view in both directions: dragging writes the view's
 * Value, and Draw reads it back, so the bar stores no position of its own. OnFrame fades the
 * object in or out depending on the view's Range. OnCreated sets the first alpha directly, without
 * a fade.
 */
using SkiaSharp;
using Zorvanta.Engine.Display;

namespace Zorvanta.Engine.Widgets;

/// <summary>
/// Shows the position of a scroll view, and changes it when dragged. It fades out when there is nothing to scroll.
/// </summary>
public sealed class ScrollBar(ScrollView view, float length, float thickness, bool isHorizontal = false) : Widget, IFrameUpdated
{
    public SKColor TrackColor { get; set; } = SKColors.Transparent;

    public override float Width => isHorizontal ? length : thickness;
    public override float Height => isHorizontal ? thickness : length;

    /// <summary>
    /// With length 200, thickness 8 and a visible share of 0.05, the share gives only 10, so the
    /// thumb is 24 long.
    /// </summary>
    float Thumb => Math.Max(thickness * 3, length * view.VisibleShare);

    protected override void OnCreated()
    {
        var area = Object.Get<TouchArea>() ?? Object.Add(new TouchArea());
        area.Size = new SKSize(Width + thickness * 2, Height + thickness * 2);
        Object.Alpha = view.Range > 0 ? 1 : 0;
        // The thumb can travel length - Thumb, so a drag over that distance changes Value by 1.
        // Vertical drags are negated because Y grows upwards.
        area.Dragged = by => view.Value += (isHorizontal ? by.X : -by.Y) / Math.Max(1, length - Thumb);
    }

    public void OnFrame(float seconds) =>
        Object.Alpha = Math.Clamp(Object.Alpha + (view.Range > 0 ? seconds : -seconds) * 5, 0, 1);

    public override void Draw(SKCanvas canvas, float alpha)
    {
        // Value leaves 0 to 1 while the content is pulled beyond an end; the thumb then stops at
        // the edge.
        float radius = thickness / 2, start = Math.Clamp(view.Value, 0, 1) * (length - Thumb);
        var pictures = Stage.FramePictures;
        if (TrackColor.Alpha > 0) pictures.Draw(canvas, FrameLook.Plain(Width, Height, radius, TrackColor), alpha);
        canvas.Translate(isHorizontal ? start : 0, isHorizontal ? 0 : start);
        float width = isHorizontal ? Thumb : thickness, height = isHorizontal ? thickness : Thumb;
        pictures.Draw(canvas, FrameLook.Plain(width, height, radius, Color), alpha);
    }

    protected internal override void Describe(Look look)
    {
        look.Add(view.Value);
        look.Add(view.VisibleShare);
        look.Add(TrackColor);
    }
}
