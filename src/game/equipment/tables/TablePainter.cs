/*
 * Builds a table up in steps: cloth, frame and leather rims, then holes cut through all three,
 * then the cushions. Paint runs these steps inside a layer of its own, and each one covers or
 * erases part of what came before, so their order decides the picture. PaintUnderneath is a
 * separate call for what lies below the holes, and belongs before Paint on the same canvas.
 * Outlines come from TableShape and colours from the design. On a table without pockets the list
 * of pockets is empty, so the steps that loop over it draw nothing.
 */
using SkiaSharp;
using Zorvanta.Game.Ui;
using static Zorvanta.Game.Ui.Shade;

namespace Zorvanta.Game.Equipment;

/// <summary>
/// Paints a table from above, in centimetres. A lamp hangs over its middle, so surfaces facing the middle are bright and the
/// others dark. The pockets stay transparent, so that a falling ball can be drawn underneath.
/// </summary>
public sealed class TablePainter(TableDesign design, bool hasPockets)
{
    readonly TableShape shape = new(hasPockets);

    public void Paint(SKCanvas canvas)
    {
        // The layer confines the erasing in CutPockets to the table itself. Painted straight onto
        // the canvas, the holes would also wipe out the floor and anything drawn underneath
        // beforehand.
        canvas.SaveLayer();
        PaintCloth(canvas);
        PaintFrame(canvas);
        PaintPocketRims(canvas);
        // Cutting after the rims trims their inner edge to the exact circle of the hole. Cutting
        // before the cushions keeps a hole from taking a bite out of a cushion's end.
        CutPockets(canvas);
        PaintCushions(canvas);
        canvas.Restore();
    }

    /// <summary>Paints what is visible through the pockets.</summary>
    public void PaintUnderneath(SKCanvas canvas)
    {
        foreach (var pocket in shape.Pockets)
        {
            // One centimetre wider than the hole, so that the antialiased edge of the cut doesn't
            // let the background through as a thin ring.
            float radius = TableShape.PocketRadius + 1;
            using var depth = Fill(Radial(pocket, radius,
                (0, design.Leather.Darker(0.75f)), (0.6f, design.Leather.Darker(0.6f)), (1, design.Leather.Lighter(0.12f))));
            canvas.DrawCircle(pocket, radius, depth);
        }
    }

    void PaintCloth(SKCanvas canvas)
    {
        using var weave = new Material(MaterialKind.Lacquer, design.Cloth.Lighter(0.06f), design.Cloth.Darker(0.1f), default)
            .ToShader(3);
        using var cloth = Fill(weave);
        canvas.DrawRect(TableShape.Bed, cloth);
        if (design.ClothTexture is { } texture)
        {
            using var pattern = texture.ToShader(7);
            using var paint = Fill(pattern);
            paint.Color = White(design.ClothTextureStrength);
            canvas.DrawRect(TableShape.Bed, paint);
        }
        ClothMotifPainter.Paint(canvas, design);
        PaintSpots(canvas);
        ClothWeave.Paint(canvas, TableShape.Bed);

        // The light of the lamp on the cloth.
        var middle = new SKPoint(TableShape.Cloth.MidX, TableShape.Cloth.MidY);
        // The gradient is a unit circle around the origin, which the matrix stretches into an
        // ellipse and moves to the middle of the cloth. Its half-axes are 0.62 of the width and
        // 0.74 of the height. The left and right edges therefore lie at 0.5 / 0.62, about 0.81 of
        // the radius, beyond the stop at 0.68 and so in the darkening part.
        using var pool = SKShader.CreateRadialGradient(default, 1, [White(0.28f), White(0.16f), Black(0.02f), Black(0.6f)],
            [0, 0.4f, 0.68f, 1.15f], SKShaderTileMode.Clamp,
            new SKMatrix(TableShape.Width * 0.62f, 0, middle.X, 0, TableShape.Height * 0.74f, middle.Y, 0, 0, 1));
        using var light = Fill(pool);
        // Soft light brightens the cloth under white and darkens it under black while its colour
        // and pattern stay visible. Normal blending would lay a grey haze over them.
        light.BlendMode = SKBlendMode.SoftLight;
        canvas.DrawRect(TableShape.Bed, light);
    }

    void PaintSpots(SKCanvas canvas)
    {
        using var spot = Fill(White(0.4f));
        float y = TableShape.Height / 2;
        foreach (float x in (float[])[0.25f, 0.5f, 0.75f]) canvas.DrawCircle(TableShape.Width * x, y, 0.75f, spot);
        // The line across the table at a quarter of its width belongs to the pocket table only;
        // the three spots are on both.
        if (!hasPockets) return;
        using var line = Stroke(White(0.16f), 0.35f);
        canvas.DrawLine(TableShape.Width / 4, 0, TableShape.Width / 4, TableShape.Height, line);
    }

    void PaintCushions(SKCanvas canvas)
    {
        // The shadow where the cloth of the bed disappears under the cushions' noses.
        canvas.Save();
        canvas.ClipRect(TableShape.Cloth);
        foreach (var cushion in shape.Cushions)
        {
            // The stroke is centred on the nose line, which is the edge of the clip, so only the
            // inner 1.3 of its 2.6 centimetres, plus the blur, falls on the bed.
            using var gap = Stroke(Black(0.5f), 2.6f).Blurred(1.3f);
            canvas.DrawLine(cushion[0], cushion[1], gap);
        }
        canvas.Restore();

        foreach (var cushion in shape.Cushions)
        {
            using var outline = new SKPathBuilder();
            outline.AddPoly(cushion);
            var nose = Middle(cushion[0], cushion[1]);
            // The gradient has to run at right angles to the nose. Beside a pocket the two ends of
            // a cushion are cut differently, so a line between the middles of nose and back would
            // be slanted, and the bands of light with it.
            var back = nose + TowardsFrame(cushion);
            var colour = design.Cloth;
            using var cloth = Fill(Linear(nose, back,
                (0, colour.Darker(0.28f)), (0.1f, colour.Lighter(0.04f)), (0.22f, colour.Lighter(0.24f)),
                (0.5f, colour.Lighter(0.1f)), (0.86f, colour.Darker(0.06f)), (1, colour.Darker(0.42f))));
            canvas.DrawPath(outline, cloth);
            using var edge = Stroke(Black(0.25f), 0.25f);
            canvas.DrawPath(outline, edge);
        }
        // The fill of the cushions has covered the weave that PaintCloth drew, so it is drawn
        // again, clipped to all cushions at once.
        canvas.Save();
        using var all = new SKPathBuilder();
        foreach (var cushion in shape.Cushions) all.AddPoly(cushion);
        canvas.ClipPath(all);
        ClothWeave.Paint(canvas, TableShape.Bed);
        canvas.Restore();
    }

    void PaintFrame(SKCanvas canvas)
    {
        // With the even-odd rule the bed, which lies inside both outlines, counts as outside. The
        // clip is thus only the frame, and the blurred strokes of the profile can't spill onto the
        // cloth or the floor.
        using var ring = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
        ring.AddRoundRect(TableShape.Outer, TableShape.CornerRadius, TableShape.CornerRadius);
        ring.AddRect(TableShape.Bed);
        canvas.Save();
        canvas.ClipPath(ring);
        PaintRails(canvas);
        PaintProfile(canvas);
        RailPainter.Paint(canvas, design, hasPockets);
        canvas.Restore();

        // Drawn after the clip is lifted. Half the stroke's width is also the distance from the
        // bed, so the trim covers 0 to 0.9 centimetres outside it, and the glint, from 0.575 to
        // 0.825, stays within the trim.
        using var trim = Stroke(design.Trim, 0.9f);
        canvas.DrawRect(SKRect.Inflate(TableShape.Bed, 0.45f, 0.45f), trim);
        using var glint = Stroke(White(0.45f), 0.25f);
        canvas.DrawRect(SKRect.Inflate(TableShape.Bed, 0.7f, 0.7f), glint);
    }

    /// <summary>Paints four rails with mitred corners. The grain runs along each rail.</summary>
    void PaintRails(SKCanvas canvas)
    {
        SKRect outer = TableShape.Outer, inner = TableShape.Bed;
        SKPoint[][] rails =
        [
            [new(outer.Left, outer.Top), new(outer.Right, outer.Top), new(inner.Right, inner.Top), new(inner.Left, inner.Top)],
            [new(outer.Right, outer.Top), new(outer.Right, outer.Bottom), new(inner.Right, inner.Bottom),
                new(inner.Right, inner.Top)],
            [new(outer.Left, outer.Bottom), new(outer.Right, outer.Bottom), new(inner.Right, inner.Bottom),
                new(inner.Left, inner.Bottom)],
            [new(outer.Left, outer.Top), new(outer.Left, outer.Bottom), new(inner.Left, inner.Bottom),
                new(inner.Left, inner.Top)],
        ];
        for (int i = 0; i < rails.Length; i++)
        {
            using var outline = new SKPathBuilder();
            outline.AddPoly(rails[i]);
            // The rails are listed as top, right, bottom, left, so the even ones are horizontal
            // and the odd ones need their grain turned. Reordering the list would break this.
            var turn = i % 2 == 0 ? SKMatrix.Identity : SKMatrix.CreateRotationDegrees(90);
            using var grain = design.Frame.ToShader(i + 1, turn);
            using var wood = Fill(grain);
            canvas.DrawPath(outline, wood);
            using var mitre = Stroke(Black(0.35f), 0.3f);
            canvas.DrawLine(rails[i][0], rails[i][3], mitre);
        }
    }

    /// <summary>
    /// Paints the rounded profile of the rails: a dark outer side, a highlight on the crest, and a shadow at the cushions.
    /// </summary>
    static void PaintProfile(SKCanvas canvas)
    {
        Ring(0, 4.2f, Black(0.6f), 1.6f);
        Ring(3.1f, 0.7f, White(0.3f), 0.5f);
        Ring(4.2f, 2.2f, White(0.1f), 1.4f);
        Ring(TableShape.Border - TableShape.Cushion, 3f, Black(0.5f), 1.1f);

        void Ring(float inset, float width, SKColor colour, float blur)
        {
            using var paint = Stroke(colour, width).Blurred(blur);
            // The radius shrinks with the inset to keep the rings concentric: 9 at the outer edge,
            // 4.8 at an inset of 4.2. It stops at 0 for insets beyond the corner radius.
            float radius = Math.Max(0, TableShape.CornerRadius - inset);
            canvas.DrawRoundRect(SKRect.Inflate(TableShape.Outer, -inset, -inset), radius, radius, paint);
        }
    }

    void PaintPocketRims(SKCanvas canvas)
    {
        // A leather rim around each pocket that ends at the cushions.
        foreach (var pocket in shape.Pockets)
        {
            float radius = TableShape.PocketRadius;
            // The point of the cloth nearest to the pocket. The direction from it to the pocket
            // leads away from the table and places the shine.
            var middle = new SKPoint(Math.Clamp(pocket.X, 0, TableShape.Width), Math.Clamp(pocket.Y, 0, TableShape.Height));
            using var fall = Stroke(Black(0.55f), 1.6f).Blurred(0.7f);
            canvas.DrawCircle(pocket, radius + 0.2f, fall);
            canvas.Save();
            // From here on nothing is painted within the bed, so the leather ends at the backs of
            // the cushions. The shadow above is drawn before this clip because it also falls on
            // the cloth.
            canvas.ClipRect(TableShape.Bed, SKClipOperation.Difference, true);
            using var shadow = Stroke(Black(0.6f), 4.2f).Blurred(1);
            canvas.DrawCircle(pocket, radius + 0.9f, shadow);
            using var leather = Stroke(design.Leather.Lighter(0.08f), 3.2f);
            canvas.DrawCircle(pocket, radius + 0.7f, leather);
            var away = pocket - middle;
            using var shine = Stroke(White(0.34f), 0.7f).Blurred(0.35f);
            float angle = MathF.Atan2(away.Y, away.X) * 180 / MathF.PI;
            var crest = SKRect.Create(pocket.X - radius - 0.9f, pocket.Y - radius - 0.9f, 2 * radius + 1.8f, 2 * radius + 1.8f);
            // The arc spans 62 degrees to either side of the outward direction. For the upper
            // middle pocket that direction is -90 degrees, so the arc runs from -152 to -28.
            canvas.DrawArc(crest, angle - 62, 124, false, shine);
            using var seam = Stroke(design.Trim, 0.4f);
            canvas.DrawCircle(pocket, radius + 2.2f, seam);
            canvas.Restore();
        }
    }

    void CutPockets(SKCanvas canvas)
    {
        foreach (var pocket in shape.Pockets)
        {
            // Clear makes the pixels transparent whatever the colour of the paint.
            using var hole = new SKPaint { BlendMode = SKBlendMode.Clear, IsAntialias = true };
            canvas.DrawCircle(pocket, TableShape.PocketRadius, hole);
            // The rim casts a shadow on what is below.
            using var depth = Fill(
                Radial(pocket, TableShape.PocketRadius, (0, Black(0.1f)), (0.7f, Black(0.3f)), (1, Black(0.8f))));
            canvas.DrawCircle(pocket, TableShape.PocketRadius, depth);
        }
    }

    /// <summary>Returns the vector straight across a cushion, from its nose to its back.</summary>
    static SKPoint TowardsFrame(SKPoint[] cushion)
    {
        // Turns the nose line by a quarter and scales it to the depth of a cushion. This relies on
        // the noses running clockwise on the screen: along the top, (100, 0) becomes (0,
        // -Cushion), which is up towards the frame. Reversed points would lead into the bed, and
        // equal points have no direction.
        var along = cushion[1] - cushion[0];
        float scale = TableShape.Cushion / along.Length;
        return new(along.Y * scale, -along.X * scale);
    }

    static SKPoint Middle(SKPoint a, SKPoint b) => new((a.X + b.X) / 2, (a.Y + b.Y) / 2);
}
