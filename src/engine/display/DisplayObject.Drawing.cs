using SkiaSharp;

namespace Zorvanta.Engine.Display;

// Positions that the stage calculates once per frame, to draw the objects and to find the one under the pointer.
public sealed partial class DisplayObject
{
    /// <summary>The component that draws the object; at most one.</summary>
    public Widget? Widget { get; internal set; }

    internal TouchArea? TouchArea { get; set; }
    internal Panel? Panel { get; set; }
    internal SKMatrix Arranged;
    internal float ArrangedAlpha;

    internal void JoinParent(DisplayObject parent)
    {
        Parent?.Children.Take(this);
        Parent = parent;
    }

    internal void Arrange(in SKMatrix parent, float parentAlpha, Panel group)
    {
        if (!IsActive) return;
        Arranged = parent.PreConcat(Local);
        // An easing curve may overshoot, and an alpha above 1 would wrap around to transparent.
        ArrangedAlpha = Math.Clamp(parentAlpha * Alpha, 0, 1);
        if (Widget != null || TouchArea != null || Panel != null) group.Items.Add(this);
        var inner = Panel ?? group;
        Panel?.Items.Clear();
        for (int i = 0; i < Children.Count; i++) Children[i].Arrange(Arranged, ArrangedAlpha, inner);
        Panel?.Sort();
    }
}
