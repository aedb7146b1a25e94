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
        var winner = Seat(true);
        var other = Seat(false);
        var ribbon = CreateRibbon();
        var veil = Surfaces.Veil();
        // Higher than the screen, for the panel that it is on bounces.
        veil.ScaleY = 1.3f;
        var view = new MatchSummaryView(
            veil, [winner.Get<PlayerSummaryView>()!, other.Get<PlayerSummaryView>()!], ribbon.Get<MatchSummaryRibbonView>()!);
        return new DisplayObject("Match Summary")
        {
            Components = { new Panel(), view },
            Children =
            {
                veil,
                new("Rays")
                {
                    Y = MatchSummaryView.PLAYER_POS_Y_1 + 26,
                    Components = { new Rays { Width = 1100, Height = 1100, Color = Palette.BrassLight }, new RotationEffect() },
                },
                ribbon.At(0, 236),
                winner,
                other,
                Buttons.Primary(() => Trans.Buttons.PLAY_AGAIN, view.PlayAgain, 260, Icons.Replay).At(342, -300).Named("Play Again"),
                Buttons.Secondary(() => Trans.Buttons.GO_TO_HOME, view.GoHome, 260, Icons.Home).At(-342, -300).Named("Home"),
            },
        };
    }

    static DisplayObject CreateRibbon()
    {
        const float width = 760, height = 92;
        var ribbon = new Ribbon { Width = width, Height = height, Color = Palette.BrassLight, Shade = Palette.BrassDark };
        var text = new Label
        {
            Text = Trans.Winner.YOU_WON,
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

    static DisplayObject Seat(bool isWinner)
    {
        float size = isWinner ? 122 : 84, width = isWinner ? 440 : 360, height = isWinner ? 230 : 170;
        var name = new Label { Style = isWinner ? Typography.Title : Typography.Heading, Color = Palette.Ivory, MaxWidth = width - 40, ShrinkToFit = true };
        var score = new Label { Style = new TextStyle(isWinner ? 64 : 44, TextWeight.Bold, EvenDigits: true), Color = isWinner ? Palette.BrassLight : Palette.Mist };
        var face = Portraits.Face(size);
        DisplayObject cup = Cup(-1), secondCup = Cup(1);
        var view = new PlayerSummaryView { Name = name, Portrait = face.Get<AvatarDisplayView>()!, Score = score, Cup = cup, SecondCup = secondCup };
        return Surfaces.Card(width, height).Named(isWinner ? "Winner" : "Second").With(view).With(
            face.At(0, 26),
            cup,
            secondCup,
            new DisplayObject("Score") { X = width / 2 - 60, Y = 26, Components = { score } },
            new DisplayObject("Name") { Y = -height / 2 + 38, Components = { name } });

        DisplayObject Cup(float hand) => Icons.Create(Icons.Trophy, 52, Palette.BrassLight).At(hand * (width / 2 - 60), 26);
    }
}
