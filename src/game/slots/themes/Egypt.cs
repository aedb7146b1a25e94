using SkiaSharp;
using Zorvanta.Engine.Audio;
using Zorvanta.Game.Ui;
using static Zorvanta.Game.Billiards.Shade;

namespace Zorvanta.Game.Slots;

/// <summary>Before the pyramids at dusk.</summary>
static class Egypt
{
    public static readonly SlotsTheme Theme = new("egypt", ["vase", "lotus", "ankh", "scarab", "cat", "eye", "anubis", "mask",
        "jackpot", "scroll", "pyramid", "cleopatra", "ring", "bracelet", "crown"], PaintRoom, Compose)
    {
        Light = Hex(0xFFD76A),
        Cabinet = (Hex(0x2A6F8E), Hex(0x123347)),
        Reel = (Hex(0xFBEFD0), Hex(0xC79B58)),
    };

    static void PaintRoom(SKCanvas canvas, SKSize size)
    {
        using var dusk = Fill(Radial(new(size.Width / 2, size.Height * 0.4f), size.Width * 0.7f,
            (0, Theme.Cabinet.Top), (1, Theme.Cabinet.Bottom.Darker(0.6f))));
        canvas.DrawRect(SKRect.Create(size), dusk);
    }

    static Clip Compose() => Sounds.Create(Sounds.EveningMusic)!;
}
