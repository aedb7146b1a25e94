/*
 * Builds the tree of objects for the first panel after a match and wires its parts into a
 * MatchSummaryView. Build makes the parts first, because the view must be given them when it is
 * created, and adds the two offline buttons afterwards, because they call the view. Much of what
 * is set here is only a starting point: MatchSummaryView.SetUp later fills in the players, the
 * coins and the reason, and hides what doesn't apply. Y grows upwards, so the ribbon has a
 * positive Y and the foot a negative one.
 */
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Avatars;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

static class MatchSummaryLayout
{
    /// <summary>The heights of what is above and below the players.</summary>
    const float RibbonY = 228, FootY = -264;

    public static DisplayObject Build()
    {
        // The view binds the players in first position before the others, so the first seat must
        // be the one placed on the left.
        DisplayObject first = Seat(), second = Seat();
        var ribbon = CreateRibbon(() => Trans.Winner.YOU_WON);
        var topBar = TopBarMatchSummaryLayout.Build().At(0, 338);
        var coins = Coins(out var coinsLabel).At(0, FootY);
        var confetti = Confetti();
        // ShowReason finds the sign through this label's parent, so the label's object must stay a
        // direct child of the object with the frame. That frame starts with a width of 0 and then
        // gets the width of the text plus two margins.
        var reason = new Label { Style = Typography.Small, Color = Palette.Ivory, MaxWidth = 780, ShrinkToFit = true };
        // Starts empty to break a circle: the view needs this object when it is created, and the
        // buttons in it need the view.
        var buttons = new DisplayObject("Offline Buttons");
        var veil = Surfaces.Veil();
        // Taller than the screen, because the panel that it belongs to bounces.
        veil.ScaleY = 1.3f;
        var rays = new Rays { Width = 1300, Height = 1300 };
        // The cards are 400 wide and stand 216 from the middle, which leaves 2 * (216 - 200) = 32
        // between them.
        var layer = new DisplayObject("Summary")
        {
            Children =
            {
                new("Rays") { Y = RibbonY, Components = { rays, new RotationEffect() } },
                confetti,
                ribbon.At(0, RibbonY),
                first.At(-MatchSummaryView.SEAT_X, MatchSummaryView.SEAT_Y),
                second.At(MatchSummaryView.SEAT_X, MatchSummaryView.SEAT_Y),
                new("Reason")
                {
                    Y = 161,
                    Components = { new Frame(0, 36, 18) { Color = Palette.Night, BorderColor = Palette.Brass.WithAlpha(0xB0) } },
                    Children = { new("Text") { Components = { reason } } },
                },
                topBar,
                coins,
                buttons,
            },
        };
        var levelUp = LevelUpSummaryLayout.Build();
        var view = new MatchSummaryView
        {
            Veil = veil,
            SummaryLayer = layer,
            Seats = [first.Get<PlayerSummaryView>()!, second.Get<PlayerSummaryView>()!],
            Rays = rays,
            Ribbon = ribbon.Get<MatchSummaryRibbonView>()!,
            TopBar = topBar.Get<TopBarMatchSummaryView>()!,
            Coins = coins,
            CoinsLabel = coinsLabel,
            Confetti = confetti,
            OfflineButtons = buttons,
            Reason = reason,
            LevelUp = levelUp.Get<LevelUpSummaryView>()!,
        };
        buttons.With(
            Buttons.Primary(() => Trans.Buttons.PLAY_AGAIN, view.PlayAgain, 260, Icons.Replay)
                .At(MatchSummaryView.SEAT_X, FootY).Named("Play Again"),
            Buttons.Secondary(() => Trans.Buttons.GO_TO_HOME, view.GoHome, 260, Icons.Home)
                .At(-MatchSummaryView.SEAT_X, FootY).Named("Home"));
        // The veil and the new level are beside the summary layer and not in it, so they stay when
        // ShowResultInfo fades the layer out.
        return new DisplayObject("Match Summary") { Components = { new Panel(), view }, Children = { veil, layer, levelUp } };
    }

    /// <summary>
    /// Gives the ribbon the look of a win, which Render leaves alone when a human beats a side
    /// without one. The words are asked for once, here, so the label keeps that string until Render
    /// replaces it.
    /// </summary>
    public static DisplayObject CreateRibbon(Func<string> words)
    {
        // The text may be 760 - 260 = 500 wide before it shrinks.
        const float width = 760, height = 92;
        var ribbon = new Ribbon { Width = width, Height = height, Color = Palette.BrassLight, Shade = Palette.BrassDark };
        var text = new Label
        {
            Text = words(),
            Style = Typography.Display with { Size = 52 },
            Color = Palette.Ink,
            MaxWidth = width - 260,
            ShrinkToFit = true,
        };
        return new DisplayObject("Ribbon")
        {
            Components = { ribbon, new MatchSummaryRibbonView(text, ribbon) },
            Children = { new("Text") { Y = 4, Components = { text } } },
        };
    }

    /// <summary>The coins won, below the players.</summary>
    static DisplayObject Coins(out Label label)
    {
        // X counts from the middle of the plate, so the coin is at 40 - 125 = -85. The amount may
        // be 250 - 84 = 166 wide before it shrinks.
        const float width = 250, height = 64;
        // Empty until ShowEarnings writes the amount, which it does only if coins were won.
        label = new Label("", 38, TextWeight.Bold) { Color = Palette.BrassLight, MaxWidth = width - 84, ShrinkToFit = true };
        return new DisplayObject("Coins Won")
        {
            Components =
            {
                new Frame(width, height, height / 2)
                {
                    Color = Palette.WalnutLight,
                    BottomColor = Palette.WalnutDark,
                    BorderColor = Palette.BrassLight,
                    BorderWidth = 2.5f,
                    ShadowColor = Palette.Shadow,
                },
            },
            Children =
            {
                Icons.Create(Icons.Coin, 46).At(40 - width / 2, 0),
                new("Amount") { X = 22, Components = { label } },
            },
        };
    }

    /// <summary>
    /// SetUp turns this on only after an online win.
    /// </summary>
    static DisplayObject Confetti() => new("Confetti")
    {
        Y = 420,
        Components =
        {
            new Particles
            {
                Width = 1300,
                Height = 10,
                Count = 160,
                Life = 4.5f,
                Spread = 3,
                Direction = -90,
                Stray = 40,
                Speed = 160,
                Gravity = 60,
                PieceSize = 13,
                Colors = [Palette.BrassLight, Palette.Red, Palette.Blue, Palette.Green, Palette.Ivory],
            },
        },
    };

    /// <summary>A player's card. Both cards have the same size, because after a draw both players are first.</summary>
    static DisplayObject Seat()
    {
        const float width = 400, height = 340, size = 148;
        var name = new Label
        {
            Style = Typography.Title,
            Color = Palette.Ivory,
            MaxWidth = width - 40,
            ShrinkToFit = true,
        };
        var level = new Label { Style = Typography.Body, Color = Palette.Mist };
        var score = new Label { Style = new TextStyle(64, TextWeight.Bold, EvenDigits: true) };
        // The marks sit at opposite corners of the portrait: with a size of 148 the medal is at
        // (59.2, -50.3), lower right, and the VIP mark at (-59.2, 50.3), upper left.
        const float markX = size * 0.4f, markY = size * 0.34f;
        DisplayObject face = Portraits.Face(size), badge = new DisplayObject("Badge").At(markX, -markY),
            vip = Marks.Vip(46).At(-markX, markY), head = new DisplayObject("Head").With(face, badge, vip);
        // The score is left out of this group, so that BindPlayer can move the person down by 56
        // and enlarge the head when there is no score. The head gets no Y here, because BindPlayer
        // sets it in both cases.
        var person = new DisplayObject("Person").With(
            head, new("Name") { Y = -26, Components = { name } }, new("Level") { Y = -58, Components = { level } });
        var card = Surfaces.Card(width, height);
        var view = new PlayerSummaryView
        {
            Card = card.Get<Frame>()!,
            Person = person,
            Head = head,
            Name = name,
            Level = level,
            Portrait = face.Get<AvatarDisplayView>()!,
            Vip = vip,
            Score = score,
            Badge = badge,
        };
        // The view goes on the card's own object, because Build looks it up there and the view
        // shows the whole seat by activating its object.
        return card.Named("Seat").With(view).With(person, new DisplayObject("Score") { Y = -118, Components = { score } });
    }
}
