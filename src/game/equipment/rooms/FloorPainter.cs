using SkiaSharp;
using Zorvanta.Game.Ui;
using static Zorvanta.Game.Ui.Shade;

namespace Zorvanta.Game.Equipment;

/// <summary>Paints the floor of a room from above. It gets darker away from the lamp.</summary>
public static class FloorPainter
{
    /// <param name="size">The screen in UI units.</param>
    public static void Paint(SKCanvas canvas, RoomDesign design, SKSize size)
    {
        // Smaller than the scale of the table, because the floor is farther away.
        const float unitsPerCentimetre = 2.6f;
        var all = SKRect.Create(size);
        var middle = new SKPoint(all.MidX, all.MidY);
        using var pattern = design.Floor.ToShader(2, SKMatrix.CreateScale(unitsPerCentimetre, unitsPerCentimetre));
        using var floor = Fill(pattern);
        canvas.DrawRect(all, floor);

        float reach = MathF.Sqrt(size.Width * size.Width + size.Height * size.Height) / 2;
        using var lamp = Fill(
            Radial(middle, reach, (0, design.Lamp.Fade(0.5f)), (0.65f, design.Lamp.Fade(0.12f)), (1, design.Lamp.Fade(0))));
        lamp.BlendMode = SKBlendMode.SoftLight;
        canvas.DrawRect(all, lamp);
        using var dark = Fill(Radial(middle, reach, (0, Black(0.2f)), (0.6f, Black(0.34f)), (1, Black(0.78f))));
        canvas.DrawRect(all, dark);
    }
}
