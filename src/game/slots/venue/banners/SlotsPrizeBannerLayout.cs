using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

static class SlotsPrizeBannerLayout
{
    public static DisplayObject Build(SlotsTheme theme)
    {
        var title = Line(Typography.Display, Palette.Ivory, 900);
        var text = Line(Typography.Heading, Palette.Ivory, 760);
        var number = new Label
        {
            Style = Typography.Display with { Size = 110 },
            Color = theme.Light,
            Outline = Palette.Ink,
            OutlineWidth = 4,
        };
        var amount = new LabelNumberAnimated { AnimationMillis = 1000, AllowReverse = true };
        var symbols = new DisplayObject("Symbols") { Components = { new Stack { IsHorizontal = true, Gap = 20 } } };
        SKColor[] gold = [Palette.BrassLight, Palette.Brass, Palette.Ivory, theme.Light];
        var coins = new DisplayObject("Coins")
        {
            Components = { new Particles { Count = 160, Speed = 900, Life = 2.4f, PieceSize = 14, Spread = 1, Colors = gold } },
        };
        var card = new DisplayObject("Card")
        {
            Children =
            {
                new("Rays")
                {
                    Components = { new Rays { Width = 1300, Height = 1300, Color = theme.Light }, new RotationEffect() },
                },
                coins,
                new DisplayObject("Words") { Components = { new Stack { Gap = 12 } } }.With(
                    title, symbols, new("Amount") { Components = { number, amount } }, text),
            },
        };
        DisplayObject[] heaps = [CoinHeap.Create(isRight: false), CoinHeap.Create(isRight: true)];
        var view = new SlotsPrizeBannerView
        {
            Theme = theme,
            Card = card,
            Symbols = symbols,
            Coins = coins,
            Heaps = [.. heaps.SelectMany(heap => heap.GetInTree<CoinHeap>())],
            Title = title.Get<LocalizedText>()!,
            Text = text.Get<LocalizedText>()!,
            Amount = amount,
        };
        var veil = Surfaces.Veil();
        veil.Get<TouchArea>()!.Clicked = () => view.Close();
        return new DisplayObject("Banner")
        {
            Depth = SlotsVenueLayout.BannerDepth,
            Components = { new Panel() },
        }.With(veil).With(heaps).With(card).With(view);
    }

    static DisplayObject Line(Engine.Text.TextStyle style, SKColor color, float width)
    {
        var line = Texts.Line(() => "", style, color, width);
        (line.Get<Label>()!.Outline, line.Get<Label>()!.OutlineWidth) = (Palette.Ink, 3);
        return line;
    }
}
