using SkiaSharp;
using Zorvanta.Engine.Audio;
using Zorvanta.Game.Ui;
using static Zorvanta.Game.Billiards.Shade;

namespace Zorvanta.Game.Slots;

/// <summary>A gold mine by lamplight.</summary>
static class Mine
{
    public static readonly SlotsTheme Theme = new("mine", ["boots", "shovel", "lantern", "helmet", "pickaxe", "cart", "emerald", "ruby",
        "jackpot", "dynamite", "map", "miner", "copper", "silver", "gold"], PaintRoom, Compose)
    {
        Light = Hex(0xFFC94F),
        Cabinet = (Hex(0x8A5A34), Hex(0x3C2415)),
        Reel = (Hex(0xF6E7C8), Hex(0xA88858)),
    };

    static void PaintRoom(SKCanvas canvas, SKSize size)
    {
        using var dusk = Fill(Radial(new(size.Width / 2, size.Height * 0.4f), size.Width * 0.7f,
            (0, Theme.Cabinet.Top), (1, Theme.Cabinet.Bottom.Darker(0.6f))));
        canvas.DrawRect(SKRect.Create(size), dusk);
    }

    static Clip Compose() => Sounds.Create(Sounds.EveningMusic)!;
}
