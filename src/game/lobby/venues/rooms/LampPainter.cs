/*
 * Paints the lamp of a room and the glow that falls from it. Paint switches to upright coordinates
 * for the given depth, then picks one of three painters by the room's lamp shape. They share the
 * height HangsAt for the lamp's lower edge and call PaintBeam before they draw the lamp's body, so
 * that the body covers the light. The colours come from the room's Light and Shade.
 */
using SkiaSharp;
using static Zorvanta.Game.Ui.Shade;

namespace Zorvanta.Game.Lobby;

/// <summary>Paints the lamps over the table, and their light in the air.</summary>
static class LampPainter
{
    const float HangsAt = 186;

    public static void Paint(SKCanvas canvas, VenueRoom room, float z)
    {
        canvas.Save();
        // The matrix holds for the lamp only. Restore takes it away again, so later painting is
        // not affected.
        canvas.Concat(RoomSpace.Upright(z));
        switch (room.Lamp)
        {
            case LampShape.Tube:
                PaintTube(canvas, room);
                break;
            case LampShape.Chandelier:
                PaintChandelier(canvas, room);
                break;
            // Glass shades come here too, as does each shape without a case of its own.
            // PaintShades tells glass from the rest itself.
            default:
                PaintShades(canvas, room);
                break;
        }
        canvas.Restore();
    }

    static void PaintShades(SKCanvas canvas, VenueRoom room)
    {
        bool isGlass = room.Lamp == LampShape.Glass;
        const float step = 84, high = 26;
        using var brass = Stroke(Hex(0xB98C4A), 3);
        // The bar lies at 186 + 26 + 12 = 224 and reaches 20 beyond the centres of the outer
        // shades.
        canvas.DrawLine(-step - 20, HangsAt + high + 12, step + 20, HangsAt + high + 12, brass);
        foreach (float x in (float[])[-step * 0.7f, step * 0.7f]) canvas.DrawLine(x, HangsAt + high + 12, x, 400, brass);
        for (int i = -1; i <= 1; i++)
        {
            float x = i * step;
            // The beams are 62 wide to each side at the foot, but the shades stand only 84 apart.
            // So neighbouring beams overlap by 40 there and grow brighter.
            PaintBeam(canvas, room.Light, x, 26, 62);
            canvas.DrawLine(x, HangsAt + high, x, HangsAt + high + 12, brass);
            var outline = new SKPathBuilder();
            outline.MoveTo(x - 33, HangsAt);
            // Glass gets one smooth dome. Other shades get curved sides and a flat top 16 wide at
            // y = 212, where the rod ends.
            if (isGlass)
            {
                outline.CubicTo(x - 33, HangsAt + high * 1.1f, x + 33, HangsAt + high * 1.1f, x + 33, HangsAt);
            }
            else
            {
                outline.QuadTo(x - 24, HangsAt + 10, x - 8, HangsAt + high);
                outline.LineTo(x + 8, HangsAt + high);
                outline.QuadTo(x + 24, HangsAt + 10, x + 33, HangsAt);
            }
            outline.Close();
            var colour = room.Shade;
            using var shade = RoomSpace.Round(x - 33, x + 33, colour);
            canvas.DrawPath(outline, shade);
            if (isGlass)
            {
                using var inner = Fill(Radial(new(x, HangsAt + 4), 34, (0, Hex(0xE8FFC8).Fade(0.8f)), (1, colour.Fade(0))));
                canvas.DrawPath(outline, inner);
            }
            // The bright oval lies over the flat lower edge and makes the opening look round.
            using var rim = Fill(room.Light.Lighter(0.6f));
            canvas.DrawOval(x, HangsAt, 32, 2.6f, rim);
        }
    }

    static void PaintTube(SKCanvas canvas, VenueRoom room)
    {
        const float reach = 130;
        using var wire = Stroke(room.Shade.Fade(0.7f), 1.2f);
        foreach (float x in (float[])[-reach * 0.7f, reach * 0.7f]) canvas.DrawLine(x, HangsAt, x, 400, wire);
        PaintBeam(canvas, room.Light, 0, reach, reach + 30);
        using var glow = Fill(room.Light.Fade(0.8f)).Blurred(7);
        // The order matters: the soft glow lies behind the holder, and the white tube comes last
        // because it overlaps the holder from 185 to 187.
        canvas.DrawRoundRect(SKRect.Create(-reach, HangsAt - 4, 2 * reach, 8), 4, 4, glow);
        using var holder = Fill(room.Shade);
        canvas.DrawRoundRect(SKRect.Create(-reach - 3, HangsAt - 1, 2 * reach + 6, 7), 3, 3, holder);
        using var light = Fill(SKColors.White);
        canvas.DrawRoundRect(SKRect.Create(-reach, HangsAt - 3, 2 * reach, 4), 2, 2, light);
    }

    static void PaintChandelier(SKCanvas canvas, VenueRoom room)
    {
        PaintBeam(canvas, room.Light, 0, 90, 130);
        using var gold = Stroke(room.Shade, 3);
        using var thin = Stroke(room.Shade.Lighter(0.3f), 1.6f);
        canvas.DrawLine(0, HangsAt, 0, 400, gold);
        using var glow = Fill(room.Light.Fade(0.55f)).Blurred(10);
        using var flame = Fill(Hex(0xFFF6D8));
        using var candle = Fill(Hex(0xF4EAD2));
        using var crystal = Fill(White(0.65f));
        for (int arm = -4; arm <= 4; arm++)
        {
            // Nine arms spread from -92 to 92, and the outer ones end higher: y is 202 in the
            // middle and 202 + 0.6 * 16 = 211.6 at the ends.
            float x = arm * 23, y = HangsAt + 16 + 0.6f * arm * arm;
            var bow = new SKPathBuilder();
            bow.MoveTo(0, HangsAt + 34);
            bow.CubicTo(x * 0.3f, HangsAt - 12, x, HangsAt - 8, x, y);
            canvas.DrawPath(bow, thin);
            // The flame's glow, the candle and the flame are all placed from the arm's end, so
            // they follow when the curve above changes.
            canvas.DrawCircle(x, y + 14, 9, glow);
            canvas.DrawRect(x - 2, y, 4, 10, candle);
            canvas.DrawOval(x, y + 14, 2.4f, 4.4f, flame);
            canvas.DrawOval(x, y - 6, 1.6f, 3.4f, crystal);
            canvas.DrawOval(x / 2, HangsAt - 4 + 0.3f * arm * arm, 1.3f, 3, crystal);
        }
        using var body = RoomSpace.Round(-9, 9, room.Shade);
        // Drawn after the arms to cover the point at HangsAt + 34 where they all begin.
        canvas.DrawOval(0, HangsAt + 34, 8, 13, body);
        canvas.DrawOval(0, HangsAt + 2, 5, 7, body);
    }

    /// <summary>Dust in the light, from the lamp down to the cloth.</summary>
    static void PaintBeam(SKCanvas canvas, SKColor light, float x, float top, float foot)
    {
        const float cloth = 86;
        var beam = new SKPathBuilder();
        beam.MoveTo(x - top, HangsAt);
        beam.LineTo(x + top, HangsAt);
        beam.LineTo(x + foot, cloth);
        beam.LineTo(x - foot, cloth);
        beam.Close();
        using var air = Fill(Linear(new(0, HangsAt), new(0, cloth), (0, light.Fade(0.34f)), (1, light.Fade(0.02f)))).Blurred(5);
        // Plus adds the light to what is already painted, so the beam can only brighten the wall
        // behind it.
        air.BlendMode = SKBlendMode.Plus;
        canvas.DrawPath(beam, air);
    }
}
