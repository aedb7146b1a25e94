/*
 * Builds the picture of a room from back to front: wall, floor, dusk, table, lamps. Paint first
 * fits the room's own picture units to the canvas. The wall, floor and table steps then add a
 * RoomSpace matrix between Save and Restore, so that they can draw in centimetres on an upright or
 * level plane. The dusk only tints what is already there, so the table and the lamps have to
 * follow it to keep their full colours.
 */
using SkiaSharp;
using Zorvanta.Contract;
using Zorvanta.Game.Equipment;
using Zorvanta.Game.Ui;
using Zorvanta.Rules;
using static Zorvanta.Game.Ui.Shade;

namespace Zorvanta.Game.Lobby;

/// <summary>Paints a venue's room as seen from its door, with the table under its lamps.</summary>
public static class VenueRoomPainter
{
    /// <summary>
    /// Heights and distances in centimetres. FloorNear can't be 0, since the scale divides by the
    /// distance; at 280 the floor projects to 96 + 640 / 280 * 232, about 626, which is already
    /// below the picture's lower edge at 600.
    /// </summary>
    const float TableHeight = 82, TableNear = 330, ApronHeight = 26, PanellingHeight = 92, FloorNear = 280;

    static readonly SKSize Table = TableShape.Outer.Size;

    static float TableFar => TableNear + Table.Height;

    /// <summary>Fills a picture of any shape. The whole table is visible if the picture is at least as wide as high.</summary>
    /// <param name="zone">The game kind that is played there.</param>
    public static void Paint(SKCanvas canvas, VenueRoom room, string zone, SKSize size)
    {
        canvas.Save();
        // The larger scale wins, so the picture is filled and the surplus is cropped evenly. A
        // size of 2400 by 600 gives max(1, 1.33), so the room becomes 800 high and loses 100 at
        // the top and at the bottom.
        float scale = Math.Max(size.Height / RoomSpace.PictureHeight, size.Width / (2 * RoomSpace.WallReach));
        canvas.Translate(size.Width / 2, (size.Height - scale * RoomSpace.PictureHeight) / 2);
        canvas.Scale(scale);
        var all = new SKRect(-RoomSpace.WallReach, 0, RoomSpace.WallReach, RoomSpace.PictureHeight);
        PaintWall(canvas, room);
        PaintFloor(canvas, room);
        PaintDusk(canvas, room, all);
        PaintTable(canvas, room, zone);
        LampPainter.Paint(canvas, room, TableNear + Table.Height / 2);
        canvas.Restore();
    }

    static void PaintWall(SKCanvas canvas, VenueRoom room)
    {
        canvas.Save();
        // At this distance the scale is 1 and y points up. Room.Decorate relies on this matrix,
        // and runs last so that its objects stand in front of the panelling.
        canvas.Concat(RoomSpace.Upright(RoomSpace.Wall));
        Cover(canvas, new(-RoomSpace.WallReach, 0, RoomSpace.WallReach, RoomSpace.WallHeight), room.Wall, 1);
        if (room.Panelling is { } panelling) PaintPanelling(canvas, panelling);
        room.Decorate(canvas);
        canvas.Restore();
    }

    static void PaintPanelling(SKCanvas canvas, Material material)
    {
        const float step = 72;
        Cover(canvas, new(-RoomSpace.WallReach, 0, RoomSpace.WallReach, PanellingHeight), material, 4);
        using var dark = Stroke(Black(0.35f), 1.6f);
        using var light = Stroke(White(0.16f), 1.2f);
        for (float x = -RoomSpace.WallReach; x < RoomSpace.WallReach; x += step)
        {
            // The light outline sits 1.5 to the right of the dark one and 1.4 lower, which makes
            // the panel look carved.
            canvas.DrawRect(SKRect.Create(x + 8, 14, step - 16, PanellingHeight - 30), dark);
            canvas.DrawRect(SKRect.Create(x + 9.5f, 12.6f, step - 16, PanellingHeight - 30), light);
        }
        // The rail spans 86 to 94 and so hides the panelling's upper edge at 92.
        using var rail = Fill(Linear(new(0, PanellingHeight - 6), new(0, PanellingHeight + 2),
            (0, material.Base.Darker(0.4f)), (0.5f, material.Second.Lighter(0.25f)), (1, material.Base.Darker(0.2f))));
        canvas.DrawRect(-RoomSpace.WallReach, PanellingHeight - 6, 2 * RoomSpace.WallReach, 8, rail);
    }

    static void PaintFloor(SKCanvas canvas, VenueRoom room)
    {
        canvas.Save();
        // From here on the canvas's y is the distance from the viewer, so the patterns, carpet and
        // shadows all shrink towards the wall.
        canvas.Concat(RoomSpace.Level(0));
        // The floorboards lead away from the viewer.
        Cover(canvas, new(-RoomSpace.WallReach, FloorNear, RoomSpace.WallReach, RoomSpace.Wall), room.Floor, 2,
            SKMatrix.CreateRotationDegrees(90).PostConcat(SKMatrix.CreateScale(2, 2)));
        if (room.Carpet is { } colour) PaintCarpet(canvas, colour);
        // The shadows along the wall and under the table.
        using var corner = Fill(Linear(new(0, RoomSpace.Wall), new(0, RoomSpace.Wall - 60), (0, Black(0.55f)), (1, Black(0))));
        canvas.DrawRect(new(-RoomSpace.WallReach, RoomSpace.Wall - 60, RoomSpace.WallReach, RoomSpace.Wall), corner);
        // A circle of radius 1 is stretched to an ellipse of 0.68 by 0.78 of the table's size. As
        // the table reaches only 0.5 from its middle, the soft rim shows around it. The shadow
        // comes after the carpet so that it falls on it too.
        using var shadow = Fill(Radial(default, 1, (0, Black(0.8f)), (0.6f, Black(0.62f)), (1, Black(0))));
        canvas.Translate(0, TableNear + Table.Height / 2);
        canvas.Scale(Table.Width * 0.68f, Table.Height * 0.78f);
        canvas.DrawCircle(default, 1, shadow);
        canvas.Restore();
    }

    /// <summary>
    /// Expects the floor's matrix, with y as the distance. The near edge at 330 - 56 = 274 projects
    /// below the picture, so only the sides and the far edge can be seen.
    /// </summary>
    static void PaintCarpet(SKCanvas canvas, SKColor colour)
    {
        var carpet = SKRect.Inflate(new(-Table.Width / 2, TableNear, Table.Width / 2, TableFar), 74, 56);
        Cover(canvas, carpet, new(MaterialKind.Fabric, colour, colour.Darker(0.25f), Hex(0xD8A860)), 5);
        using var border = Stroke(Hex(0xD8A860).Fade(0.75f), 3);
        canvas.DrawRect(SKRect.Inflate(carpet, -8, -8), border);
        using var edge = Stroke(colour.Darker(0.5f), 6);
        canvas.DrawRect(SKRect.Inflate(carpet, -2, -2), edge);
    }

    /// <summary>Darkens the room away from the lamps.</summary>
    static void PaintDusk(SKCanvas canvas, VenueRoom room, SKRect all)
    {
        // The glow centres on the middle of the table's far edge. Project returns picture units,
        // so this must run without a plane's matrix on the canvas.
        var middle = RoomSpace.Project(0, TableHeight, TableFar);
        using var glow = Fill(Radial(middle, 620, (0, room.Light.Fade(0.75f)), (0.5f, room.Light.Fade(0.2f)),
            (1, room.Light.Fade(0))));
        // Soft light tints the wall and floor beneath instead of covering them, so they have to be
        // painted already.
        glow.BlendMode = SKBlendMode.SoftLight;
        canvas.DrawRect(all, glow);
        using var dark = Fill(Radial(middle, 900, (0, Black(0)), (0.3f, Black(0.1f)), (0.75f, Black(0.6f)), (1, Black(0.8f))));
        canvas.DrawRect(all, dark);
    }

    /// <summary>
    /// Paints the legs, the near side, the top and the balls in this order, as each hides part of
    /// the one before.
    /// </summary>
    static void PaintTable(SKCanvas canvas, VenueRoom room, string zone)
    {
        var design = TableDesigns.Find(room.Table);
        PaintLegs(canvas, design);
        canvas.Save();
        canvas.Concat(RoomSpace.Upright(TableNear));
        // The extra 0.5 lets the side run under the edge of the top, so no gap shows between them.
        var apron = new SKRect(-Table.Width / 2, TableHeight - ApronHeight, Table.Width / 2, TableHeight + 0.5f);
        Cover(canvas, apron, design.Frame, 6);
        using var shade = Fill(Linear(new(0, apron.Bottom), new(0, apron.Top), (0, White(0.12f)), (0.18f, Black(0.15f)),
            (1, Black(0.7f))));
        canvas.DrawRect(apron, shade);
        using var trim = Stroke(design.Trim.Fade(0.55f), 1.2f);
        canvas.DrawLine(apron.Left, apron.MidY - 4, apron.Right, apron.MidY - 4, trim);
        canvas.Restore();

        // The table is painted as seen from above, and projected into the room.
        float pixelsPerCentimetre = canvas.TotalMatrix.ScaleY * RoomSpace.ScaleAt(TableNear);
        canvas.Save();
        canvas.Concat(RoomSpace.Level(TableHeight));
        canvas.Translate(0, TableNear + Table.Height / 2);
        // The table's own picture has y towards the viewer, while distance grows away from them,
        // hence the flip. The last matrix applies first: the middle of the cloth moves to the
        // origin, is flipped, and lands at the middle of the table in the room.
        canvas.Scale(1, -1);
        canvas.Translate(-TableShape.Cloth.MidX, -TableShape.Cloth.MidY);
        using var top = PaintTop(design, hasPockets: zone != GameZone.Carambole, pixelsPerCentimetre);
        canvas.DrawImage(top, TableShape.Outer, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        canvas.Restore();
        PaintBalls(canvas, design, zone);
    }

    /// <summary>
    /// Paints the top flat into an image that the caller must dispose. The caller passes the
    /// resolution of the near edge, the largest on the table, so that the image isn't enlarged
    /// there; mipmaps smooth the farther part. Both sides must come to at least one whole pixel.
    /// </summary>
    static SKImage PaintTop(TableDesign design, bool hasPockets, float pixelsPerCentimetre)
    {
        using var surface = SKSurface.Create(
            new SKImageInfo((int)(Table.Width * pixelsPerCentimetre), (int)(Table.Height * pixelsPerCentimetre)));
        surface.Canvas.Scale(pixelsPerCentimetre);
        surface.Canvas.Translate(-TableShape.Outer.Left, -TableShape.Outer.Top);
        var painter = new TablePainter(design, hasPockets);
        painter.PaintUnderneath(surface.Canvas);
        painter.Paint(surface.Canvas);
        return surface.Snapshot();
    }

    static void PaintLegs(SKCanvas canvas, TableDesign design)
    {
        const float width = 17, inset = 14;
        // The far legs come first so that the near ones can cover them. The near legs end at 76,
        // which projects to about 386, just inside the side of the table that is painted over them
        // from 386 to 437.
        foreach (float z in (float[])[TableFar - inset, TableNear + inset])
        {
            canvas.Save();
            canvas.Concat(RoomSpace.Upright(z));
            foreach (float x in (float[])[inset - Table.Width / 2, Table.Width / 2 - inset - width])
            {
                var leg = new SKRect(x, 0, x + width, TableHeight - 6);
                Cover(canvas, leg, design.Frame, 8);
                using var round = Fill(Linear(new(leg.Left, 0), new(leg.Right, 0), (0, Black(0.75f)), (0.4f, Black(0.35f)),
                    (1, Black(0.8f))));
                canvas.DrawRect(leg, round);
            }
            canvas.Restore();
        }
    }

    /// <summary>Paints the balls as they lie before the first shot.</summary>
    static void PaintBalls(SKCanvas canvas, TableDesign design, string zone)
    {
        var lamp = new SKPoint(0, -0.75f);
        // The fixed seed gives the same layout at every repaint.
        var table = PoolRules.LayOutTable(zone, new Random(0));
        // A small y is far from the viewer. Going up in y paints the far balls first, so nearer
        // ones overlap them.
        foreach (var ball in table.Balls.OrderBy(ball => ball.Ball.pos.y))
        {
            float away = TableNear + TableShape.Border + TableShape.Height - (float)ball.Ball.pos.y;
            // The centre of a ball lies one radius above the table. The result is in picture
            // units, so the radius needs the scale of the same distance.
            var place = RoomSpace.Project(
                (float)ball.Ball.pos.x - TableShape.Width / 2, TableHeight + TableShape.BallRadius, away);
            float radius = RoomSpace.ScaleAt(away) * TableShape.BallRadius;
            canvas.Save();
            canvas.Translate(place.X, place.Y);
            using var shadow = Fill(Black(0.4f)).Blurred(1.5f);
            canvas.DrawOval(0, radius * 0.8f, radius * 1.2f, radius * 0.5f, shadow);
            using var painter = new BallPainter(
                table.HasPockets ? BallSkin.Pool(ball.number) : BallSkin.Carambole(ball.number), design.Cloth);
            painter.Draw(canvas, radius, BallPainter.AtRest(ball.number), lamp);
            canvas.Restore();
        }
    }

    /// <summary>
    /// Fills a box with a material. The pattern follows the canvas's current matrix, so it is laid
    /// out in centimetres on the plane that the caller has set, and the optional matrix turns or
    /// scales it within that plane.
    /// </summary>
    static void Cover(SKCanvas canvas, SKRect box, Material material, float seed, SKMatrix? matrix = null)
    {
        using var pattern = material.ToShader(seed, matrix);
        using var paint = Fill(pattern);
        canvas.DrawRect(box, paint);
    }
}
