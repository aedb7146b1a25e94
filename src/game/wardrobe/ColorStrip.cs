/*
 * Lays out round swatches for one colour type in one or two lines and marks the colour in use.
 * Show calls Fill only when the colour type differs from the last one, then restyles the swatches
 * either way. A click only calls choose, so the ring moves when Show is called again with the new
 * colour.
 */
using SkiaSharp;
using Zorvanta.Contract.Avatars;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Avatars;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Wardrobe;

/// <summary>The colours of a category, with a ring around the one in use.</summary>
public sealed class ColorStrip(float width, Action<AvatarColor> choose) : Component
{
    const float WidestPitch = 32, Gap = 5;

    readonly List<(AvatarColor Color, Frame Swatch)> swatches = [];
    string shownType = "";

    /// <param name="current">Null hides the strip, because nothing can be coloured now.</param>
    public void Show(string colorType, AvatarColor? current)
    {
        Object.IsActive = current != null;
        if (shownType != colorType) Fill(colorType);
        foreach (var (color, swatch) in swatches)
        {
            bool isInUse = color == current;
            swatch.BorderColor = isInUse ? Palette.Ivory : new SKColor(0x50000000);
            swatch.BorderWidth = isInUse ? 4 : 1.5f;
            swatch.Object.Scale = isInUse ? 1.16f : 1;
        }
    }

    void Fill(string colorType)
    {
        shownType = colorType;
        foreach (var (_, swatch) in swatches) swatch.Object.Destroy();
        swatches.Clear();
        var colors = AvatarConfiguration.GetColors(colorType);
        // The division rounds up, so that an odd count still fits. With a width of 300, 13 colours
        // need 416, so they take 2 lines of (13 + 1) / 2 = 7, at the widest pitch of 32.
        int lines = width < colors.Count * WidestPitch ? 2 : 1, perLine = (colors.Count + lines - 1) / lines;
        float pitch = Math.Min(WidestPitch, width / perLine), size = pitch - Gap;
        for (int i = 0; i < colors.Count; i++)
        {
            var color = colors[i];
            var swatch = new Frame(size, size, size / 2) { Color = color.ToPaint() };
            swatches.Add((color, swatch));
            // Centres the full grid on the origin: 7 per line at pitch 32 run from −96 to 96, with
            // lines at 16 and −16. A shorter last line starts at the left edge.
            Object.Add(new DisplayObject("Colour")
            {
                X = (i % perLine - (perLine - 1) / 2f) * pitch,
                Y = ((lines - 1) / 2f - i / perLine) * pitch,
                Components =
                {
                    swatch,
                    new TouchArea { Size = new(pitch, pitch), Clicked = () => choose(color) },
                    new SoundButtonView(),
                },
            });
        }
    }
}
