using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Avatars;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

static class MatchSummaryLayout
{
    public static DisplayObject Build()
    {
        DisplayObject winner = Seat(true), other = Seat(false);
        var ribbon = CreateRibbon(() => Trans.Winner.YOU_WON);
        var topBar = TopBarMatchSummaryLayout.Build().At(0, 338);
        var coins = Coins().At(0, -151);
        var confetti = Confetti();
        var buttons = new DisplayObject("Offline Buttons");
        var veil = Surfaces.Veil();
        // Higher than the screen, for the panel that it is on bounces.
        veil.ScaleY = 1.3f;
        var layer = new DisplayObject("Summary")
        {
            Children =
            {
                new("Rays")
                {
                    Y = MatchSummaryView.PLAYER_POS_Y_1 + 26,
                    Components = { new Rays { Width = 1100, Height = 1100, Color = Palette.BrassLight }, new RotationEffect() },
                },
                confetti,
                ribbon.At(0, 236),
                winner,
                other,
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
            Seats = [winner.Get<PlayerSummaryView>()!, other.Get<PlayerSummaryView>()!],
            Ribbon = ribbon.Get<MatchSummaryRibbonView>()!,
            TopBar = topBar.Get<TopBarMatchSummaryView>()!,
            Coins = coins,
            Confetti = confetti,
            OfflineButtons = buttons,
            LevelUp = levelUp.Get<LevelUpSummaryView>()!,
        };
        buttons.With(
            Buttons.Primary(() => Trans.Buttons.PLAY_AGAIN, view.PlayAgain, 260, Icons.Replay).At(342, -300).Named("Play Again"),
            Buttons.Secondary(() => Trans.Buttons.GO_TO_HOME, view.GoHome, 260, Icons.Home).At(-342, -300).Named("Home"));
        return new DisplayObject("Match Summary") { Components = { new Panel(), view }, Children = { veil, layer, levelUp } };
    }

    public static DisplayObject CreateRibbon(Func<string> words)
    {
        const float width = 760, height = 92;
        var ribbon = new Ribbon { Width = width, Height = height, Color = Palette.BrassLight, Shade = Palette.BrassDark };
        var text = new Label
        {
            Text = words(),
            Style = Typography.Display with { Size = 52 },
            Color = Palette.Ivory,
            Outline = new SKColor(0xFF8A5A1C),
            OutlineWidth = 2.5f,
            MaxWidth = width - 260,
            ShrinkToFit = true,
        };
        return new DisplayObject("Ribbon")
        {
            Components = { ribbon, new MatchSummaryRibbonView(text, ribbon) },
            Children = { new("Text") { Y = 4, Components = { text } } },
        };
    }

    /// <summary>Between the winner and the other one.</summary>
    static DisplayObject Coins()
    {
        const float width = 250, height = 64;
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
                new("Amount")
                {
                    X = 22,
                    Components =
                    {
                        new Label("", 38, TextWeight.Bold)
                        {
                            Color = Palette.BrassLight,
                            MaxWidth = width - 84,
                            ShrinkToFit = true,
                        },
                    },
                },
            },
        };
    }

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

    static DisplayObject Seat(bool isWinner)
    {
        float size = isWinner ? 122 : 84, width = isWinner ? 440 : 360, height = isWinner ? 230 : 170;
        var name = new Label
        {
            Style = isWinner ? Typography.Title : Typography.Heading,
            Color = Palette.Ivory,
            MaxWidth = width - 40,
            ShrinkToFit = true,
        };
        var score = new Label
        {
            Style = new TextStyle(isWinner ? 64 : 44, TextWeight.Bold, EvenDigits: true),
            Color = isWinner ? Palette.BrassLight : Palette.Mist,
        };
        var face = Portraits.Face(size);
        DisplayObject cup = Cup(-1), secondCup = Cup(1);
        var view = new PlayerSummaryView
        {
            Name = name,
            Portrait = face.Get<AvatarDisplayView>()!,
            Score = score,
            Cup = cup,
            SecondCup = secondCup,
        };
        return Surfaces.Card(width, height).Named(isWinner ? "Winner" : "Second").With(view).With(
            face.At(0, 26),
            cup,
            secondCup,
            new DisplayObject("Score") { X = width / 2 - 60, Y = 26, Components = { score } },
            new DisplayObject("Name") { Y = -height / 2 + 38, Components = { name } });

        DisplayObject Cup(float hand) => Icons.Create(Icons.Trophy, 52, Palette.BrassLight).At(hand * (width / 2 - 60), 26);
    }
}
