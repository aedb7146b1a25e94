/*
 * Builds the bar with the player's portrait, level, points and coins. Build makes the changing
 * parts first, then gives the same objects to a TopBarMatchSummaryView and to the tree, so the
 * view's updates appear on screen. The texts stay unset here: the view's Init writes the values
 * from before the match, and RenderEarned then counts them up.
 */
using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Avatars;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

static class TopBarMatchSummaryLayout
{
    /// <summary>
    /// X runs from -470 to 470 around the centre. The progress bars take -342 to -42, which leaves
    /// 11 after the level's box, whose right edge is at -353.
    /// </summary>
    const float Width = 940, Height = 66, BarWidth = 300, BarX = -192;

    public static DisplayObject Build()
    {
        var face = Portraits.Face(52);
        var vip = Marks.Vip(24).At(-452, 20);
        var purse = Marks.Coins("", 190, out var coinLabel).At(365, 0);
        // Has the same size and place as the level bar, so that both fills can be compared, and
        // must come before it among the children to lie behind it.
        var future = ProgressBar.Create(BarWidth, 30);
        // Its background dims the bar behind it, which shows the points to come.
        var level = ProgressBar.Create(BarWidth, 30);
        var levelNumber = new Label { Style = Typography.Number, Color = Palette.Ink, MaxWidth = 40, ShrinkToFit = true };
        var points = new Label
        {
            Style = Typography.Small with { EvenDigits = true },
            Color = Palette.Ivory,
            Outline = new SKColor(0xB0000000),
            MaxWidth = BarWidth - 30,
            ShrinkToFit = true,
        };
        // These two grow towards each other, the points rightwards from -192 + 150 + 14 = -28 and
        // the coins leftwards from 256, so they share 284. Init hides both, and RenderEarned shows
        // only an amount above zero.
        Label pointsEarned = Earned(Pivots.Left), coinsEarned = Earned(Pivots.Right);
        return new DisplayObject("Top Bar")
        {
            Components =
            {
                new Frame(Width, Height, Height / 2)
                {
                    Color = Palette.Slate,
                    BottomColor = Palette.Deep,
                    BorderColor = Palette.Brass.WithAlpha(0x90),
                    ShadowColor = Palette.Shadow,
                },
                new TopBarMatchSummaryView
                {
                    Portrait = face.Get<AvatarDisplayView>()!,
                    Vip = vip,
                    LevelLabel = levelNumber,
                    PointsLabel = points,
                    CoinLabel = coinLabel,
                    LevelBar = level.Get<ProgressBar>()!,
                    FutureLevelBar = future.Get<ProgressBar>()!,
                    PointsEarned = pointsEarned,
                    CoinsEarned = coinsEarned,
                    Purse = purse,
                },
            },
            Children =
            {
                face.At(-434, 0),
                vip,
                new("Level")
                {
                    X = -376,
                    Components = { new Frame(46, 46, 12) { Color = Palette.BrassLight, BottomColor = Palette.Brass } },
                    Children = { new("Number") { Components = { levelNumber } } },
                },
                future.At(BarX, 0),
                level.At(BarX, 0),
                new("Points") { X = BarX, Components = { points } },
                new("Points Earned") { X = BarX + BarWidth / 2 + 14, Components = { pointsEarned } },
                new("Coins Earned") { X = 256, Components = { coinsEarned } },
                purse,
            },
        };

        static Label Earned(SKPoint pivot) => new() { Style = Typography.Number, Color = Palette.Green, Pivot = pivot };
    }
}
