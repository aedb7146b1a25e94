/*
 * Fills and outlines the widget's rectangle with a circle cut out at each pocket. Draw builds the
 * outline anew each time and disposes it. Pocket places are scaled but not shifted, so the
 * widget's top left corner has to lie at the origin of the TableShape coordinates.
 */
using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Equipment;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Billiards;

/// <summary>The part of the cloth where the cue ball may lie for the break, without the pockets.</summary>
public sealed class BreakArea : Widget
{
    readonly SKPaint fill = new() { IsAntialias = true };
    readonly SKPaint line = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 2 };

    public override void Draw(SKCanvas canvas, float alpha)
    {
        using var area = Outline();
        (fill.Color, line.Color) = (Shade.White(0.16f * alpha), Shade.White(0.56f * alpha));
        canvas.DrawPath(area, fill);
        canvas.DrawPath(area, line);
    }

    protected override void OnDestroyed()
    {
        fill.Dispose();
        line.Dispose();
    }

    SKPath Outline()
    {
        // Makes the cut-outs 35 percent wider than the pockets.
        const float mouth = 1.35f;
        float scale = TableMeasures.UnitsPerCentimetre, radius = TableShape.PocketRadius * scale * mouth;
        var area = new SKPathBuilder();
        // Half the line width of 2, so the stroke stays inside the widget.
        area.AddRect(SKRect.Inflate(SKRect.Create(Width, Height), -1, -1));
        using var cloth = area.Detach();
        using var openings = new SKPathBuilder();
        foreach (var pocket in new TableShape(hasPockets: true).Pockets)
            openings.AddCircle(pocket.X * scale, pocket.Y * scale, radius);
        using var pockets = openings.Detach();
        // The result is a path of its own, which the caller must dispose; the two source paths end
        // with this method.
        return cloth.Op(pockets, SKPathOp.Difference);
    }
}
