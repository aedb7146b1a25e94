using SkiaSharp;
using Zorvanta.Engine.Audio;
using Zorvanta.Game.Ui;
using static Zorvanta.Game.Billiards.Shade;

namespace Zorvanta.Game.Slots;

/// <summary>A roadside diner with a jukebox.</summary>
static class Diner
{
    public static readonly SlotsTheme Theme = new("50sdinner", ["fries", "milkshake", "hotdog", "burger", "pie", "skate", "record", "car",
        "jackpot", "jukebox", "sign", "waitress", "nickel", "dime", "dollar"], PaintRoom, Compose)
    {
        Light = Hex(0xFF6F91),
        Cabinet = (Hex(0xE9EEF0), Hex(0x8FA3AB)),
        Reel = (Hex(0xFFFDF6), Hex(0xB9D8D4)),
    };

    static void PaintRoom(SKCanvas canvas, SKSize size)
    {
        using var dusk = Fill(Radial(new(size.Width / 2, size.Height * 0.4f), size.Width * 0.7f,
            (0, Theme.Cabinet.Top), (1, Theme.Cabinet.Bottom.Darker(0.6f))));
        canvas.DrawRect(SKRect.Create(size), dusk);
    }

    static Clip Compose() => Sounds.Create(Sounds.EveningMusic)!;
}
