using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;

namespace Zorvanta.Game.Ui;

/// <summary>The shadow at a window's edges under which rows come and go; there is none where the content ends.</summary>
public sealed class ScrollShade(ScrollView view, float width, float height) : Component, ILateUpdated
{
    const float Depth = 26;

    static readonly SKColor Dark = new(0x90040F12), None = Dark.WithAlpha(0);

    readonly DisplayObject top = Edge(width, Dark, None, (height - Depth) / 2);
    readonly DisplayObject bottom = Edge(width, None, Dark, (Depth - height) / 2);

    protected override void OnCreated()
    {
        Object.Add(top);
        Object.Add(bottom);
    }

    void ILateUpdated.OnLateFrame()
    {
        top.Alpha = Math.Clamp(view.Offset / Depth, 0, 1);
        bottom.Alpha = Math.Clamp((view.Range - view.Offset) / Depth, 0, 1);
    }

    static DisplayObject Edge(float width, SKColor from, SKColor to, float y) =>
        new("Edge") { Y = y, Components = { new Frame(width, Depth) { Color = from, BottomColor = to } } };
}
