using SkiaSharp;
using Zorvanta.Engine.Audio;
using Zorvanta.Game.Ui;
using static Zorvanta.Game.Billiards.Shade;

namespace Zorvanta.Game.Slots;

/// <summary>A city at the bottom of the sea.</summary>
static class Atlantis
{
    public static readonly SlotsTheme Theme = new("atlantis", ["shell", "starfish", "fish", "seahorse", "turtle", "helmet", "octopus", "trident",
        "jackpot", "chest", "whirlpool", "mermaid", "pearl", "goblet", "crown"], PaintRoom, Compose)
    {
        Light = Hex(0x7FF3E6),
        Cabinet = (Hex(0x2D7FA8), Hex(0x0E2F55)),
        Reel = (Hex(0xE3FBFA), Hex(0x5AA5BF)),
    };

    static void PaintRoom(SKCanvas canvas, SKSize size)
    {
        using var dusk = Fill(Radial(new(size.Width / 2, size.Height * 0.4f), size.Width * 0.7f,
            (0, Theme.Cabinet.Top), (1, Theme.Cabinet.Bottom.Darker(0.6f))));
        canvas.DrawRect(SKRect.Create(size), dusk);
    }

    static Clip Compose() => Sounds.Create(Sounds.EveningMusic)!;
}
