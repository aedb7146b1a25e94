using SkiaSharp;
using Zorvanta.Engine.Display;

namespace Zorvanta.Engine.Widgets;

/// <summary>
/// Shows a part of content that is too long for it. Players scroll by dragging, with the wheel, or with a scroll bar. It belongs
/// on an object with a <see cref="Panel"/>; the content's origin is the top left corner.
/// </summary>
public sealed class ScrollView : Component, IFrameUpdated
{
    const float WheelStep = 70;

    // How fast the content approaches its target, as a share of the remaining way per second: after a drag, and otherwise.
    const float Thrown = 5, Led = 14;

    readonly float width, height;
    readonly bool isHorizontal;
    float target, pace = Led, speed, draggedInFrame;

    /// <param name="content">A child of the object that carries the view.</param>
    public ScrollView(float width, float height, DisplayObject content, bool isHorizontal = false) =>
        (this.width, this.height, Content, this.isHorizontal) = (width, height, content, isHorizontal);

    public DisplayObject Content { get; }

    /// <summary>How far the content has been moved, in UI units.</summary>
    public float Offset { get; private set; }

    /// <summary>The offset at which the content will come to rest.</summary>
    public float Target => Math.Clamp(target, 0, Range);

    /// <summary>The greatest offset.</summary>
    public float Range { get; private set; }

    /// <summary>The share of the content that is visible.</summary>
    public float VisibleShare => Range <= 0 ? 1 : Window / (Window + Range);

    public bool IsDragged { get; private set; }

    /// <summary>The position from 0, the start, to 1, the end.</summary>
    public float Value
    {
        get => Range <= 0 ? 0 : Offset / Range;
        set => Jump(value * Range);
    }

    public Action? Moved { get; set; }
    public Action? DragFinished { get; set; }
    public Action? Stopped { get; set; }

    float Window => isHorizontal ? width : height;

    public void ResetToStart() => Jump(0);

    /// <summary>Scrolls smoothly by a distance in UI units, downwards or to the right.</summary>
    public void ScrollBy(float units) => Lead(target + units);

    /// <summary>Compensates for content added before the visible part, which then stays in place.</summary>
    public void Shift(float by)
    {
        Measure();
        Offset += by;
        target += by;
        Place();
    }

    /// <summary>Scrolls until an object is in the centre.</summary>
    public void CenterOn(DisplayObject item, bool atOnce = false)
    {
        Measure();
        var place = SKPoint.Empty;
        for (var node = item; node != null && node != Content; node = node.Parent) place = node.Local.MapPoint(place);
        float offset = (isHorizontal ? place.X : -place.Y) - Window / 2;
        if (atOnce) Jump(offset);
        else Lead(offset);
    }

    protected override void OnCreated()
    {
        var panel = Object.Get<Panel>() ?? Object.Add(new Panel());
        panel.Clip = new SKRect(-width / 2, -height / 2, width / 2, height / 2);
        var area = Object.Get<TouchArea>() ?? Object.Add(new TouchArea());
        area.Size = new SKSize(width, height);
        area.Scrolled = steps => ScrollBy(-steps * WheelStep);
        area.DragStarted = () => IsDragged = true;
        area.Dragged = by =>
        {
            float step = isHorizontal ? -by.X : by.Y;
            // Beyond the ends the content moves only half as far as the pointer, and springs back.
            if (Offset + step < 0 || Offset + step > Range) step /= 2;
            draggedInFrame += step;
            Offset = target = Offset + step;
            Moved?.Invoke();
        };
        area.DragEnded = () =>
        {
            IsDragged = false;
            (target, pace) = (Offset + speed / Thrown, Thrown);
            if (target < 0 || target > Range) pace = Led;
            speed = 0;
            DragFinished?.Invoke();
        };
        Measure();
        Place();
    }

    public void OnFrame(float seconds)
    {
        Measure();
        if (IsDragged)
        {
            // The mouse may move several times in a frame. While it rests before the release, the speed drops.
            if (seconds > 0) speed += (draggedInFrame / seconds - speed) / 2;
            draggedInFrame = 0;
        }
        else
        {
            target = Math.Clamp(target, 0, Range);
            if (Offset != target)
            {
                Offset += (target - Offset) * (1 - MathF.Exp(-seconds * pace));
                bool isThere = MathF.Abs(target - Offset) < 0.3f;
                if (isThere) Offset = target;
                Moved?.Invoke();
                if (isThere) Stopped?.Invoke();
            }
        }
        Place();
    }

    void Lead(float offset) => (target, pace) = (Math.Clamp(offset, 0, Range), Led);

    /// <summary>Shows another position at once, limited to the range.</summary>
    public void Jump(float offset)
    {
        Measure();
        Offset = target = Math.Clamp(offset, 0, Range);
        speed = 0;
        Place();
        Moved?.Invoke();
    }

    void Place()
    {
        Content.X = -width / 2 - (isHorizontal ? Offset : 0);
        Content.Y = height / 2 + (isHorizontal ? 0 : Offset);
    }

    void Measure()
    {
        float end = 0;
        for (int i = 0; i < Content.Children.Count; i++) end = Math.Max(end, End(Content.Children[i], SKMatrix.Identity));
        Range = Math.Max(0, end - Window);
    }

    float End(DisplayObject item, in SKMatrix above)
    {
        if (!item.IsActive) return 0;
        var matrix = above.PreConcat(item.Local);
        float end = 0;
        if (item.Widget is { } widget)
        {
            var box = matrix.MapRect(widget.Box);
            end = isHorizontal ? box.Right : -box.Top;
        }
        for (int i = 0; i < item.Children.Count; i++) end = Math.Max(end, End(item.Children[i], matrix));
        return end;
    }
}
