/*
 * Builds the scene that shows a win: rays, a rain of coins, and a framed sign with the heading,
 * the animated amount, three stars and a heap that starts empty. Build first puts the tree
 * together and then hands its parts to one MiniSlotsPrize component on the root. The purse is only
 * passed on to that component and isn't added to this tree.
 */
using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

static class MiniSlotsPrizeLayout
{
    /// <param name="purse">The display that the coins fly to.</param>
    public static DisplayObject Build(DisplayObject purse)
    {
        var number = new Label
        {
            Style = new TextStyle(54, TextWeight.Bold, EvenDigits: true),
            Color = Palette.BrassLight,
            Outline = new(0xFF3D0C16),
            OutlineWidth = 3,
            MaxWidth = 300,
            ShrinkToFit = true,
        };
        var amount = new LabelNumberAnimated { AnimationMillis = 900 };
        var rays = new DisplayObject("Rays")
        {
            Components = { new Rays { Width = 620, Height = 620, Color = Palette.BrassLight }, new RotationEffect() },
        };
        SKColor[] gold = [new(0xFFF6D58A), new(0xFFDFA848), new(0xFFC98A2E)];
        var coinRain = new DisplayObject("Coin Rain")
        {
            Y = 400,
            Components =
            {
                new Particles
                {
                    Width = 620, Count = 90, Spread = 2, Life = 1.7f, Speed = 160, PieceSize = 24, Colors = gold, IsRound = true,
                },
            },
        };
        var heap = new DisplayObject("Heap") { Y = -110 };
        var sign = new DisplayObject("Sign")
        {
            Components =
            {
                new Frame(350, 150, Measures.RoundLarge)
                {
                    Color = new(0xFF8F2A34),
                    BottomColor = new(0xFF3D0C16),
                    BorderColor = Palette.BrassLight,
                    BorderWidth = 5,
                    ShadowColor = Palette.Shadow,
                    ShadowSize = 30,
                },
            },
            Children =
            {
                Texts.Line(() => Trans.Slots.prize, Typography.Heading, Palette.Ivory, 250).At(0, 42),
                new("Amount") { Y = -16, Components = { number, amount } },
                Star(1).At(-168, 70),
                Star(2).At(168, 70),
                Star(3).At(150, -64),
                heap,
            },
        };
        // These are the same objects that hang in the tree, so a part exchanged there must be
        // exchanged here too.
        var prize = new MiniSlotsPrize
        {
            Sign = sign,
            Amount = amount,
            Heap = heap,
            Rays = rays,
            CoinRain = coinRain,
            Purse = purse,
        };
        return new DisplayObject("Prize").With(rays, coinRain, sign).With(prize);
    }

    /// <summary>
    /// StarWinMiniSlots draws a factor between 0.9 and 1.1 from the seed, so a turn takes about 2.5
    /// to 3.1 seconds. Different seeds keep the stars out of step.
    /// </summary>
    static DisplayObject Star(int seed) => Icons.Create(Icons.Star, 62, Palette.BrassLight).With(new StarWinMiniSlots(seed));
}
