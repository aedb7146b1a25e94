/*
 * Builds the window with the result of an online match: two player cards on the left, a ranking on
 * the right, and coins and buttons below. Build creates the parts, hands them to a
 * MatchSummaryResultView, and then puts the view and the parts into the window. Two of the buttons
 * are needed by the view and also call it, which decides the order of the steps. The cards start
 * without data, and the view fills and places them in its SetUp.
 */
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Avatars;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

static class MatchSummaryResultLayout
{
    const float Width = 940, Height = 660, SeatWidth = 400, SeatHeight = 188, Face = 104;
    /// <summary>
    /// The cards reach from -238 - 200 = -438 to -238 + 200 = -38 across the window.
    /// </summary>
    const float SeatX = -238, SeatsY = 46, FootY = -272, ShareWidth = 170;

    public static DisplayObject Build()
    {
        DisplayObject first = Seat(), second = Seat();
        var coins = Marks.Coins("", 190, out var coinsLabel);
        var coinsTitle = Texts.Line(() => Trans.Winner.COINS_WINNED, Typography.Body, Palette.Ivory, 200, TextAlign.Left);
        // Declared before it has a value, because the view needs the rematch and share buttons,
        // and they call the view. Their lambdas read the variable at the click, when it is set; a
        // plain view.Rematch would be evaluated here, on null. The other buttons are made after
        // the view and need no lambda.
        MatchSummaryResultView view = null!;
        var rematch = Buttons.Secondary(() => Trans.Challenge.REMATCH, () => view.Rematch(), 300, Icons.Cue)
            .At(-30, FootY).Named("Rematch");
        // The right edge is at 470 - Surfaces.Rail, and the middle lies half a title bar below the
        // top of the window.
        var share = Buttons.Create(
            ButtonLook.Quiet, () => Trans.Buttons.SHARE, () => view.ShareOnFacebook(), ShareWidth, Measures.SmallButtonHeight,
            Icons.Share)
            .At((Width - ShareWidth) / 2 - Surfaces.Rail, (Height - Measures.TitleBar) / 2).Named("Share");
        view = new()
        {
            Seats = [first.Get<PlayerSummaryInfoView>()!, second.Get<PlayerSummaryInfoView>()!],
            CoinsTitle = coinsTitle.Get<LocalizedText>()!,
            CoinsLabel = coinsLabel,
            RematchButton = rematch,
            ShareButton = share,
        };
        var window = Surfaces.Window(() => Trans.Winner.MATCH_SUMMARY_TITLE, Width, Height).With(new Panel()).With(view);
        var buttons = Texts.SetAlike(
            Buttons.Quiet(() => Trans.Buttons.GO_TO_HOME, view.GoToHome, 220, Icons.Home).At(-328, FootY).Named("Home"),
            rematch,
            Buttons.Primary(() => Trans.Buttons.PLAY_AGAIN, view.PlayAgain, 280, Icons.Replay).At(298, FootY)
                .Named("Play Again"));
        // Both cards have the same place in their group until SetUp moves them to 86 and -118,
        // which leaves 204 - 188 = 16 between them. The coins are 190 wide and centred at -133, so
        // they end at -38 like the cards.
        return window.Named("Match Result").With(
            RankingMatchSummaryLayout.Build().At(-SeatX - 10, SeatsY),
            new DisplayObject("Seats") { X = SeatX, Y = SeatsY }.With(first, second),
            coinsTitle.At(SeatX - SeatWidth / 2 + 4, -204),
            coins.At(SeatX + SeatWidth / 2 - 95, -204),
            share).With(buttons);
    }

    static DisplayObject Seat()
    {
        // Counted from the middle of the card: the face is centred at 52 + 22 - 200 = -126, the
        // text starts at -126 + 52 + 18 = -56, and it may be 200 + 56 - 18 = 238 wide.
        const float faceX = Face / 2 + 22 - SeatWidth / 2, textX = faceX + Face / 2 + 18, textWidth = SeatWidth / 2 - textX - 18;
        var face = Portraits.Face(Face);
        var vip = Marks.Vip(38).At(faceX - 36, 40);
        var badge = new DisplayObject("Badge").At(faceX + Face * 0.4f, -Face * 0.34f);
        // Held by its right end, so the score stays 22 from the edge of the card however many
        // digits it has.
        var score = new Label
        {
            Style = new TextStyle(44, TextWeight.Bold, EvenDigits: true),
            Align = TextAlign.Right,
            Pivot = Pivots.Right,
        };
        Label name = Text(Typography.Heading), level = Text(Typography.Small), points = Text(Typography.Number);
        (name.Color, level.Color, points.Color) = (Palette.Ivory, Palette.Mist, Palette.Green);
        var bubble = Bubble(out var words).At(36, SeatHeight / 2 - 14);
        var view = new PlayerSummaryInfoView
        {
            Portrait = face.Get<AvatarDisplayView>()!,
            Vip = vip,
            Name = name,
            Level = level,
            Points = points,
            Score = score,
            Badge = badge,
            Bubble = bubble,
            Words = words,
        };
        return Surfaces.Bed(SeatWidth, SeatHeight, Measures.Round).Named("Seat").With(view).With(
            face.At(faceX, 0),
            vip,
            badge,
            new DisplayObject("Name") { X = textX, Y = 36, Components = { name } },
            new DisplayObject("Level") { X = textX, Y = 2, Components = { level } },
            new DisplayObject("Points") { X = textX, Y = -36, Components = { points } },
            new DisplayObject("Score") { X = SeatWidth / 2 - 22, Y = -28, Components = { score } },
            bubble);

        // Can be static, because textWidth is a constant and needs no capture.
        static Label Text(TextStyle style) => new()
        {
            Style = style,
            MaxWidth = textWidth,
            ShrinkToFit = true,
            Align = TextAlign.Left,
            Pivot = Pivots.Left,
        };
    }

    /// <summary>
    /// Stays hidden until PlayerSummaryInfoView.Say sets the words and activates it.
    /// </summary>
    static DisplayObject Bubble(out Label words)
    {
        const float width = 300, height = 44;
        var ground = new Frame(width, height, height / 2)
        {
            Color = Palette.Ivory,
            ShadowColor = Palette.Shadow,
            ShadowSize = 10,
            ShadowDrop = 3,
        };
        var line = Texts.Line(() => "", Typography.Body, Palette.Ink, width - 36);
        words = line.Get<Label>()!;
        return new DisplayObject("Bubble")
        {
            IsActive = false,
            Components = { ground },
            Children =
            {
                new("Tail")
                {
                    // The middle of the turned square is 2 above the bottom edge of the bubble, so
                    // its lower corner sticks out as the tail.
                    X = -110,
                    Y = 2 - height / 2,
                    Rotation = 45,
                    Components = { new Frame(16, 16, 3) { Color = Palette.Ivory } },
                },
                line,
            },
        };
    }
}
