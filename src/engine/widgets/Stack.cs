using SkiaSharp;
using Zorvanta.Engine.Display;

namespace Zorvanta.Engine.Widgets;

/// <summary>
/// Arranges the object's children in a column or a row, and updates it whenever one of them changes its size, is shown or hidden,
/// added or removed. Its size is that of all children together, so stacks can be nested.
/// </summary>
public sealed class Stack : Widget, ILateUpdated
{
    readonly List<(DisplayObject Item, SKRect Box)> items = [];
    int laidOut;

    /// <summary>Whether the children form a row instead of a column.</summary>
    public bool IsHorizontal { get; set; }

    public float Gap { get; set; }
    public float Padding { get; set; }

    /// <summary>
    /// The position of narrower children across the stack: 0 is left (or top), 0.5 the centre, 1 right (or bottom).
    /// </summary>
    public float Align { get; set; } = 0.5f;

    /// <summary>The length at which a new row or column begins; 0 for no limit.</summary>
    public float WrapAt { get; set; }

    /// <summary>The minimum width and height, including the padding.</summary>
    public SKSize Least { get; set; }

    /// <summary>A child that forms the background and gets the size of the stack, such as a frame.</summary>
    public DisplayObject? Ground { get; init; }

    public override SKRect Reach => Box;

    public void OnLateFrame() => LayOut();

    /// <summary>Arranges the children now, for callers that need the size before the end of the frame.</summary>
    public void LayOut()
    {
        items.Clear();
        var state = new HashCode();
        state.Add((IsHorizontal, Gap, Padding, Align, WrapAt, Least, Pivot));
        foreach (var child in Object.Children)
        {
            if (!child.IsActive || child == Ground) continue;
            var box = BoxOf(child);
            items.Add((child, box));
            state.Add((child, box.Size));
        }
        // Positions are set only after a change, so that children can be moved in between.
        int now = state.ToHashCode();
        if (now == laidOut) return;
        laidOut = now;
        Place();
    }

    /// <summary>The area that an object takes in its own coordinates: its widget's box, or the union of its children's.</summary>
    public static SKRect BoxOf(DisplayObject subject)
    {
        if (subject.Widget is Stack inner) inner.LayOut();
        if (subject.Widget != null) return subject.Widget.Box;
        var all = SKRect.Empty;
        foreach (var child in subject.Children)
        {
            if (!child.IsActive) continue;
            var box = BoxOf(child);
            box.Offset(child.X, child.Y);
            all = all.IsEmpty ? box : SKRect.Union(all, box);
        }
        return all;
    }

    public override void Draw(SKCanvas canvas, float alpha) { }

    /// <summary>Does nothing, since a stack draws nothing.</summary>
    protected internal override void Describe(Look look) { }

    void Place()
    {
        // Positions along and across the stack, from its start.
        var places = new (float Along, float Across, int Line)[items.Count];
        var widths = new List<float> { 0 };
        float along = 0, length = 0;
        for (int i = 0; i < items.Count; i++)
        {
            var (itemLength, itemWidth) = Sides(items[i].Box);
            if (WrapAt > 0 && along > 0 && along + itemLength > WrapAt)
            {
                along = 0;
                widths.Add(0);
            }
            places[i] = (along, itemWidth, widths.Count - 1);
            widths[^1] = Math.Max(widths[^1], itemWidth);
            length = Math.Max(length, along + itemLength);
            along += itemLength + Gap;
        }
        float across = widths.Sum() + Gap * (widths.Count - 1);
        Width = Math.Max(Least.Width, (IsHorizontal ? length : across) + 2 * Padding);
        Height = Math.Max(Least.Height, (IsHorizontal ? across : length) + 2 * Padding);
        // A single line also gets the space that the minimum size adds.
        if (widths.Count == 1) widths[0] = (IsHorizontal ? Height : Width) - 2 * Padding;

        for (int i = 0; i < items.Count; i++)
        {
            var (item, box) = items[i];
            var (start, itemWidth, line) = places[i];
            float before = widths.Take(line).Sum() + Gap * line + Align * (widths[line] - itemWidth);
            var (x, y) = IsHorizontal ? (start, before) : (before, start);
            item.X = Box.Left + Padding + x - box.Left;
            item.Y = Box.Bottom - Padding - y - box.Bottom;
        }
        if (Ground?.Widget is not { } ground) return;
        (ground.Width, ground.Height) = (Width, Height);
        (Ground.X, Ground.Y) = (Box.Left - ground.Box.Left, Box.Top - ground.Box.Top);
    }

    (float Along, float Across) Sides(SKRect box) => IsHorizontal ? (box.Width, box.Height) : (box.Height, box.Width);
}
