/*
 * Paints the back wall of a seaside room in room coordinates, where y grows upwards. Paint draws
 * the joints of the boards first, then one wide window in the middle, and a narrower window and a
 * lifebelt on each side. The windows share one view of sun, sails and sea in wall coordinates, and
 * each clips it to its own glass. PaintWindow calls PaintSail for the boats and adds the frame
 * last.
 */
using SkiaSharp;
using static Zorvanta.Game.Ui.Shade;

namespace Zorvanta.Game.Lobby;

/// <summary>Painted boards, and the sea at sunset before wide windows.</summary>
static class BoatHouse
{
    public static void Paint(SKCanvas canvas)
    {
        using var joint = Stroke(Hex(0x2E5660).Fade(0.5f), 1.2f);
        for (float x = -RoomSpace.WallReach; x < RoomSpace.WallReach; x += 18)
            canvas.DrawLine(x, 94, x, RoomSpace.WallHeight, joint);
        PaintWindow(canvas, 0, 400);
        for (int side = -1; side <= 1; side += 2)
        {
            PaintWindow(canvas, side * 480, 250);
            // At 275 the belt hangs between the middle window, which ends at 200, and the side
            // window, which begins at 480 - 125 = 355.
            PaintLifebelt(canvas, side * 275, 215);
        }
    }

    static void PaintWindow(SKCanvas canvas, float x, float width)
    {
        const float foot = 126, top = 292, sea = 172;
        var glass = new SKRect(x - width / 2, foot, x + width / 2, top);
        using var sky = Fill(Linear(new(0, top), new(0, sea), (0, Hex(0x3E5E94)), (0.5f, Hex(0xC87A8A)), (1, Hex(0xFFC070))));
        // The sky fills the whole glass, and the water then covers the part from 126 to 172.
        canvas.DrawRect(glass, sky);
        using var water = Fill(Linear(new(0, sea), new(0, foot), (0, Hex(0xE89A6A)), (0.25f, Hex(0x5A7AA0)), (1, Hex(0x24466E))));
        canvas.DrawRect(glass.Left, foot, width, sea - foot, water);
        canvas.Save();
        // The scenery below has fixed places, so only the clip decides what a window shows. The
        // sun at 158 is seen in the middle window, the sail at 470 in the right one and the one at
        // -520 in the left.
        canvas.ClipRect(glass);
        // One sun for all windows, low over the water.
        using var sun = Fill(Radial(new(158, sea + 14), 60, (0, Hex(0xFFF4C8)), (0.24f, Hex(0xFFE08A)),
            (0.27f, Hex(0xFFC070).Fade(0.6f)), (1, Hex(0xFFC070).Fade(0))));
        canvas.DrawCircle(158, sea + 14, 60, sun);
        using var gleam = Fill(Hex(0xFFE8B0).Fade(0.6f));
        // The fixed seed gives the same gleams at each painting.
        var random = new Random(3);
        for (int i = 0; i < 26; i++)
        {
            // The gleams spread as they come nearer: the reach is 7 just under the horizon at y =
            // 170 and 27 at y = 130.
            float y = sea - 2 - random.NextSingle() * (sea - foot), reach = 6 + (sea - y) * 0.5f;
            canvas.DrawRoundRect(SKRect.Create(158 + (random.NextSingle() * 2 - 1) * reach - 7, y, 14, 1.2f), 1, 1, gleam);
        }
        PaintSail(canvas, -150, sea, 1);
        PaintSail(canvas, 470, sea, 0.7f);
        PaintSail(canvas, -520, sea, 0.8f);
        // The clip must end here, because half of the frame's stroke and the ends of the sill lie
        // outside the glass.
        canvas.Restore();

        using var frame = Stroke(Hex(0xF0EADA), 9);
        canvas.DrawRect(glass, frame);
        using var bar = Stroke(Hex(0xE6DFCC), 4);
        // Bars stand every 100 from the left edge: three in the window of 400, two in those of
        // 250, whose last pane is only 50 wide.
        for (int i = 1; i < width / 100; i++) canvas.DrawLine(glass.Left + i * 100, foot, glass.Left + i * 100, top, bar);
        canvas.DrawLine(glass.Left, 256, glass.Right, 256, bar);
        using var sill = Fill(Hex(0xF6F0E2));
        canvas.DrawRect(glass.Left - 12, foot - 9, width + 24, 7, sill);
    }

    /// <summary>
    /// The shape is drawn around the waterline at 0, with the hull reaching from -3 to 4. At size
    /// 0.7 the mainsail's tip at 46 comes to about 32 above the sea.
    /// </summary>
    static void PaintSail(SKCanvas canvas, float x, float y, float size)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(size);
        var sail = new SKPathBuilder();
        sail.MoveTo(0, 6);
        sail.LineTo(0, 46);
        sail.LineTo(22, 6);
        sail.Close();
        sail.MoveTo(-2, 6);
        sail.LineTo(-2, 38);
        sail.LineTo(-15, 6);
        sail.Close();
        using var cloth = Fill(Hex(0xFFF0DC));
        canvas.DrawPath(sail, cloth);
        var hull = new SKPathBuilder();
        hull.MoveTo(-20, 4);
        hull.LineTo(26, 4);
        hull.LineTo(18, -3);
        hull.LineTo(-14, -3);
        hull.Close();
        using var wood = Fill(Hex(0x5A2E24));
        canvas.DrawPath(hull, wood);
        canvas.Restore();
    }

    static void PaintLifebelt(SKCanvas canvas, float x, float y)
    {
        const float radius = 27;
        using var shadow = Stroke(Black(0.4f), 15).Blurred(3);
        canvas.DrawCircle(x + 2, y - 3, radius, shadow);
        using var white = Stroke(Hex(0xF4EEE0), 14);
        canvas.DrawCircle(x, y, radius, white);
        using var red = Stroke(Hex(0xD0483A), 14);
        var box = new SKRect(x - radius, y - radius, x + radius, y + radius);
        // Four red arcs of 30 degrees start at 30, 120, 210 and 300, so a third of the white ring
        // turns red.
        for (int part = 0; part < 4; part++) canvas.DrawArc(box, part * 90 + 30, 30, false, red);
    }
}
