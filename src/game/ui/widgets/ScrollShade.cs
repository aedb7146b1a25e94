using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;

namespace Zorvanta.Game.Ui;

/// <summary>The shadows at the top and bottom of a scrolling list. They disappear at the start and end of its contents.</summary>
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
