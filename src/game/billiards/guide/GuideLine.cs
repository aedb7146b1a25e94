/*
 * Builds one display object from two left-pivoted frames, the dark edge and, on a child, the
 * coloured light, so that moving or turning Object carries both.
 */
using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;

namespace Zorvanta.Game.Billiards;

/// <summary>A stroke of light with a dark edge, from the object's place along its x axis.</summary>
public sealed class GuideLine
{
    readonly Frame edge = new(0, 4, 2) { Pivot = Pivots.Left, Color = Shade.Black(0.28f) };
    readonly Frame light = new(0, 1.8f, 0.9f) { Pivot = Pivots.Left };

    public GuideLine(SKColor color)
    {
        light.Color = color.Fade(0.9f);
        Object = new DisplayObject("Line")
        {
            Depth = TableDepths.Guide,
            Components = { edge },
            Children = { new("Light") { Depth = TableDepths.Guide, Components = { light } } },
        };
    }

    public DisplayObject Object { get; }

    public float Length
    {
        get => light.Width;
        // The two widths must stay equal, or the edge would end before or after the light.
        set => edge.Width = light.Width = value;
    }
}
