using SkiaSharp;

namespace Zorvanta.Engine.Display;

// What the stage works out once a frame, for drawing and for finding what the pointer meets.
public sealed partial class DisplayObject
{
    /// <summary>What the object looks like; at most one.</summary>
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
        // A curve that goes past its end must not turn a full colour into none.
        ArrangedAlpha = Math.Clamp(parentAlpha * Alpha, 0, 1);
        if (Widget != null || TouchArea != null || Panel != null) group.Items.Add(this);
        var inner = Panel ?? group;
        Panel?.Items.Clear();
        for (int i = 0; i < Children.Count; i++) Children[i].Arrange(Arranged, ArrangedAlpha, inner);
        Panel?.Sort();
    }
}
