/*
 * Draws the scene from back to front, placing things through Vista, which turns centimetres into
 * screen positions. Paint fixes the order: wall, floor, side tables and unlit lamps come first,
 * dusk darkens them, and the player's table, the beam and the lit lamp go on top undimmed. The
 * table top is painted flat once, on first use, and then laid in perspective at five places.
 */
using SkiaSharp;
using Zorvanta.Engine;
using Zorvanta.Engine.Resources;
using Zorvanta.Game.Equipment;
using Zorvanta.Game.Ui;
using static Zorvanta.Game.Ui.Shade;

namespace Zorvanta.Game.Lobby;

/// <summary>
/// Paints the room behind the lobby: the player's table under its lamp, and others left and right of it in the dark. In UI
/// units from the middle of the screen, y down.
/// </summary>
sealed class RoomPainter
{
    /// <summary>Distances in centimetres: the near and the far end of the tables, the wall.</summary>
    public const float Near = 190, Far = Near + 294, Wall = 860;

    /// <summary>
    /// In centimetres: Legs and Apron are depths below the plane of the cloth, and NextTable is the
    /// distance between the middle lines of neighbouring tables.
    /// </summary>
    const float Legs = 80, Apron = 17, NextTable = 330;

    /// <summary>The lamp's shade on the screen, in UI units. It hangs over the middle of the table.</summary>
    const float ShadeTop = -232, ShadeBottom = -142, ShadeWidth = 330;

    static readonly SKColor WarmLight = Hex(0xFFE2A8);

    readonly TableDesign design;
    readonly Lazy<SKImage> table;
    readonly float pixelsPerCentimetre;

    public RoomPainter(TableDesign design, bool hasPockets, float pixelsPerUnit)
    {
        this.design = design;
        // The resolution is that of the table's middle. It is the most expensive thing to paint, and its nearer end is hidden by
        // the button.
        pixelsPerCentimetre = Vista.ScaleAt((Near + Far) / 2) * pixelsPerUnit;
        // Runs at the first table that is drawn. The same picture then serves the others, so its
        // cost arises once per painter.
        table = new(() => PaintTable(design, hasPockets, pixelsPerCentimetre));
    }

    public void Paint(SKCanvas canvas, ScreenSize screen)
    {
        // From here on, the canvas is in UI units with its origin in the middle of the screen. The
        // methods called below rely on that.
        canvas.Scale(1 / screen.UnitsPerPixel);
        canvas.Translate(screen.UnitWidth / 2, screen.UnitHeight / 2);
        var all = SKRect.Create(-screen.UnitWidth / 2, -screen.UnitHeight / 2, screen.UnitWidth, screen.UnitHeight);
        // The floor lies 80 below the cloth, so it meets the wall at -247 + 751 * 226 / 860, about
        // -50, a little above the middle of the screen.
        float wallFoot = Vista.See(0, -Legs, Wall).Y;
        PaintWall(canvas, all, wallFoot);
        PaintFloor(canvas, all, wallFoot);
        // The outer tables come first, so that the inner ones cover them where they overlap.
        foreach (float right in (float[])[-2 * NextTable, 2 * NextTable, -NextTable, NextTable]) PaintTable(canvas, right);
        PaintLamp(canvas, all.Top, -NextTable, isLit: false);
        PaintLamp(canvas, all.Top, NextTable, isLit: false);
        // Must come after the side tables and their lamps and before the player's table, or the
        // wrong ones would be darkened.
        PaintDusk(canvas, all);
        PaintTable(canvas, 0);
        PaintLight(canvas);
        PaintLamp(canvas, all.Top, 0, isLit: true);
    }

    static void PaintWall(SKCanvas canvas, SKRect all, float foot)
    {
        RoomWall.Paint(canvas, all, foot);
        // The lamp's light on the wall behind it.
        using var pool = Fill(SKShader.CreateRadialGradient(default, 1,
            [WarmLight.Fade(0.30f), WarmLight.Fade(0.1f), WarmLight.Fade(0)],
            [0, 0.5f, 1], SKShaderTileMode.Clamp, new SKMatrix(430, 0, 0, 0, 200, ShadeBottom + 50, 0, 0, 1)));
        // Screen only lightens what is beneath. The matrix stretches the shader's unit circle to
        // an ellipse that reaches 430 sideways and 200 up and down.
        pool.BlendMode = SKBlendMode.Screen;
        canvas.DrawRect(all.Left, all.Top, all.Width, foot - all.Top, pool);
    }

    static void PaintFloor(SKCanvas canvas, SKRect all, float wallFoot)
    {
        using var boards = Fill(Linear(new(0, wallFoot), new(0, all.Bottom), (0, Hex(0x2A1A12)), (1, Hex(0x3A2418))));
        canvas.DrawRect(all.Left, wallFoot, all.Width, all.Bottom - wallFoot, boards);
        using var gap = Stroke(Black(0.35f), 1.4f);
        // The lines are 30 cm apart and converge with distance: a gap is about 188 units wide at a
        // distance of 120, and 26 at the wall.
        for (float right = -1500; right <= 1500; right += 30)
            canvas.DrawLine(Vista.See(right, -Legs, Wall), Vista.See(right, -Legs, 120), gap);
    }

    void PaintTable(SKCanvas canvas, float right)
    {
        // The flat picture shows the table lengthwise along x, so its height is the table's width
        // in the room.
        var area = TableShape.Outer;
        float half = area.Height / 2;
        using var shadow = new SKPaint { Color = Black(0.6f), MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 18) };
        Quad(canvas, shadow, Vista.See(right - half, -Legs, Far), Vista.See(right + half, -Legs, Far),
            Vista.See(right + half, -Legs, Near), Vista.See(right - half, -Legs, Near));

        // The body stands back under the rails. Its near end is visible, and a long side of the tables left and right.
        const float inset = 6;
        if (right != 0)
        {
            using var side = Fill(Hex(0x1C100B));
            // Only the side that faces the middle line can be seen. For the table at 330 that is
            // its left one, at 330 - (half - 6); for the one at -330 it is the right one.
            float edge = right - MathF.Sign(right) * (half - inset);
            Quad(canvas, side, Vista.See(edge, 0, Far), Vista.See(edge, 0, Near),
                Vista.See(edge, -Apron, Near), Vista.See(edge, -Apron, Far));
        }
        // This end lies at a single distance, so it remains an upright rectangle, and one scale,
        // 751 / 190 or about 3.95, fits the grain of the wood to it.
        SKPoint top = Vista.See(right - half + inset, 2, Near), bottom = Vista.See(right + half - inset, -Apron, Near);
        var front = new SKRect(top.X, top.Y, bottom.X, bottom.Y);
        float scale = Vista.ScaleAt(Near);
        using var grain = design.Frame.ToShader(5, SKMatrix.CreateScaleTranslation(scale, scale, front.Left, front.Top));
        using var wood = Fill(grain);
        canvas.DrawRoundRect(front, 10, 10, wood);
        using var underRail = Fill(Linear(new(0, front.Top), new(0, front.Bottom),
            (0, Black(0.95f)), (0.3f, Black(0.6f)), (0.75f, Black(0.45f)), (1, Black(0.8f))));
        canvas.DrawRoundRect(front, 10, 10, underRail);

        canvas.Save();
        // Puts the picture's left edge at the far end, and the row at half its height on the
        // table's middle line.
        canvas.Concat(Vista.Lay(pixelsPerCentimetre, half, right, Far));
        using var smooth = new SKPaint { IsAntialias = true };
        // The resolution fits the middle of the table, so the picture is shrunk to about 0.7 at
        // the far end, where the mipmaps help, and enlarged about 1.8 times at the near end.
        canvas.DrawImage(table.Value, 0, 0, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), smooth);
        canvas.Restore();
    }

    /// <summary>Darkens the room away from the lamp.</summary>
    static void PaintDusk(SKCanvas canvas, SKRect all)
    {
        using var dusk = Fill(SKShader.CreateRadialGradient(default, 1, [Black(0.05f), Black(0.3f), Black(0.8f), Black(0.9f)],
            [0, 0.35f, 0.85f, 1], SKShaderTileMode.Clamp, new SKMatrix(760, 0, 0, 0, 500, -60, 0, 0, 1)));
        canvas.DrawRect(all, dusk);
    }

    static void PaintLight(SKCanvas canvas)
    {
        using var beam = Fill(Linear(new(0, ShadeBottom), new(0, 260),
            (0, WarmLight.Fade(0.26f)), (0.5f, WarmLight.Fade(0.09f)), (1, WarmLight.Fade(0))));
        beam.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 16);
        beam.BlendMode = SKBlendMode.Screen;
        // Widens from 330 units at the shade to 660 at the bottom. The gradient has faded out at
        // 260, before the shape ends at 280, so no lower edge shows.
        Quad(canvas, beam, new(-ShadeWidth / 2, ShadeBottom), new(ShadeWidth / 2, ShadeBottom), new(330, 280), new(-330, 280));
    }

    static void PaintLamp(SKCanvas canvas, float ceiling, float right, bool isLit)
    {
        canvas.Save();
        // Only the sideways position follows the perspective. The height is the same for the three
        // lamps, since ShadeTop and ShadeBottom are already screen units.
        canvas.Translate(Vista.See(right, 0, (Near + Far) / 2).X, 0);
        const float half = ShadeWidth / 2, top = half - 26;
        using var chain = Stroke(Hex(0xA07838), 3);
        canvas.DrawLine(-top + 30, ceiling, -top + 30, ShadeTop, chain);
        canvas.DrawLine(top - 30, ceiling, top - 30, ShadeTop, chain);

        using var outline = new SKPathBuilder();
        outline.MoveTo(-top, ShadeTop);
        outline.LineTo(top, ShadeTop);
        outline.CubicTo(top + 10, ShadeTop + 30, half - 4, ShadeBottom - 34, half, ShadeBottom);
        outline.LineTo(-half, ShadeBottom);
        outline.CubicTo(-half + 4, ShadeBottom - 34, -top - 10, ShadeTop + 30, -top, ShadeTop);
        outline.Close();
        // Comes before the enamel, so that the shade covers the upper part of the glow.
        if (isLit)
        {
            using var glow = Fill(WarmLight.Fade(0.5f)).Blurred(22);
            canvas.DrawOval(0, ShadeBottom + 4, half, 16, glow);
        }
        using var enamel = Fill(Linear(new(0, ShadeTop), new(0, ShadeBottom),
            (0, Hex(0x0F4A40)), (0.55f, Hex(0x17705E)), (1, Hex(0x0D3F37))));
        canvas.DrawPath(outline, enamel);
        using var sheen = Fill(Linear(new(-half, 0), new(half, 0),
            (0, Black(0.45f)), (0.28f, White(0.1f)), (0.5f, White(0)), (0.8f, White(0.05f)), (1, Black(0.5f))));
        canvas.DrawPath(outline, sheen);

        using var brass = Fill(Linear(new(-half, 0), new(half, 0),
            (0, Hex(0x7A5420)), (0.3f, Hex(0xFFE2A0)), (0.55f, Hex(0xC8923C)), (1, Hex(0x7A5420))));
        canvas.DrawRoundRect(-top - 5, ShadeTop - 6, 2 * top + 10, 9, 4, 4, brass);
        canvas.DrawRoundRect(-half - 4, ShadeBottom - 5, ShadeWidth + 8, 9, 4, 4, brass);
        using var bulbs = Fill(Hex(isLit ? 0xFFF6DCu : 0x2A2418u));
        canvas.DrawRoundRect(-half + 12, ShadeBottom + 4, ShadeWidth - 24, 5, 2.5f, 2.5f, bulbs);
        canvas.Restore();
    }

    /// <summary>
    /// The corners must be given in order around the outline, otherwise its sides cross.
    /// </summary>
    static void Quad(SKCanvas canvas, SKPaint paint, params ReadOnlySpan<SKPoint> corners)
    {
        using var outline = new SKPathBuilder();
        outline.AddPoly(corners.ToArray());
        canvas.DrawPath(outline, paint);
    }

    static SKImage PaintTable(TableDesign design, bool hasPockets, float pixelsPerCentimetre)
    {
        var area = TableShape.Outer;
        var painter = new TablePainter(design, hasPockets);
        // Centimetres times pixels per centimetre, with fractions of a pixel cut off.
        var size = new SKSizeI((int)(area.Width * pixelsPerCentimetre), (int)(area.Height * pixelsPerCentimetre));
        return ScreenPictures.PaintInStrips(size, (canvas, _) =>
        {
            canvas.Scale(pixelsPerCentimetre);
            // Moves the corner of the table's outer area, which needn't be at zero, to the
            // picture's first pixel. It follows the scaling, so it is in centimetres.
            canvas.Translate(-area.Left, -area.Top);
            painter.PaintUnderneath(canvas);
            painter.Paint(canvas);
        }, SKAlphaType.Premul);
    }
}
