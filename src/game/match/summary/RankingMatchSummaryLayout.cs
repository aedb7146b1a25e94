/*
 * Builds the ranking panel as a tree of display objects with their views attached. Build hands the
 * same title, arrows, loader, guest line and rows to a RankingMatchSummaryInfoView and to the
 * tree, so what the view changes is what is shown. Row lays out one line without data;
 * BindHighscore on its view fills it, and ShowEarned adds the places gained.
 */
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

static class RankingMatchSummaryLayout
{
    const int RowCount = 6;
    /// <summary>
    /// Y falls down the panel: row centres run from 98 to 98 - 5 * 57 = -187, with 57 - 50 = 7
    /// between rows.
    /// </summary>
    const float Width = 420, RowHeight = 50, Pitch = 57, TitleY = 157, FirstRowY = 98;

    public static DisplayObject Build()
    {
        var title = Texts.Line(() => Trans.Ranking.RANKING_GENERAL, Typography.Heading, Palette.BrassLight, Width - 120);
        DisplayObject next = Arrow(Icons.Right, 1), previous = Arrow(Icons.Left, -1);
        var loader = Layout.Row(10, Marks.WhiteBall(), Marks.YellowBall(), Marks.RedBall()).With(new BallWave()).At(0, -30);
        loader.Scale = 0.6f;
        // One pitch and 8 more below the last row's centre, at 98 - 6 * 57 - 8 = -252, so it moves
        // with RowCount.
        var guestPlace = Texts.Line(() => "", Typography.Small, Palette.Mist, Width)
            .At(0, FirstRowY - RowCount * Pitch - 8);
        // Must be an array: a lazy sequence would run Row again for the tree, and the view would
        // hold rows that aren't on screen.
        DisplayObject[] rows = [.. Enumerable.Range(0, RowCount).Select(row => Row().At(0, FirstRowY - row * Pitch))];
        var view = new RankingMatchSummaryInfoView
        {
            RankingTitle = title,
            NextButton = next,
            PrevButton = previous,
            GuestPlace = guestPlace.Get<LocalizedText>()!,
            Loader = loader,
            Rows = [.. rows.Select(row => row.Get<RankingRowMatchSummaryInfoView>()!)],
        };
        // Connected only now, because the view requires both arrows before it can be created.
        next.Get<TouchArea>()!.Clicked = view.ChangeNextRanking;
        previous.Get<TouchArea>()!.Clicked = view.ChangePrevRanking;
        return new DisplayObject("Ranking").With(view).With(title.At(0, TitleY), next, previous, loader, guestPlace).With(rows);

        // Puts the outer edge of the 46-wide arrow on the panel's edge: 210 - 23 = 187.
        static DisplayObject Arrow(string icon, float hand) =>
            Buttons.Icon(icon, size: 46, look: ButtonLook.Quiet).At(hand * (Width / 2 - 23), TitleY);
    }

    static DisplayObject Row()
    {
        // Here left is -210 and userX -126. The place number may take -198 to -128, the name -126
        // to 58, the points 74 to 164 and the shield 173 to 207, so a wider column means moving
        // its neighbours.
        const float left = -Width / 2, userX = left + 84;
        var light = new DisplayObject("High Light")
        {
            Components =
            {
                new Frame(Width, RowHeight, Measures.RoundSmall) { Color = Palette.BrassLight, BottomColor = Palette.Brass },
            },
        };
        var level = new Label { Style = Typography.Caption, Color = Palette.Ink, MaxWidth = 26, ShrinkToFit = true };
        var shield = new DisplayObject("Shield")
        {
            X = 190,
            Components = { new Shield { Width = 34, Height = 39 } },
            Children = { new("Level") { Y = 2, Components = { level } } },
        };
        Label position = Text(Typography.Small, 70, TextAlign.Left),
            user = Text(Typography.Body, RankingRowMatchSummaryInfoView.UserWidth, TextAlign.Left),
            points = Text(Typography.Small with { EvenDigits = true }, 90, TextAlign.Right);
        // Ends where the name's column ends and grows leftwards over it; ShowEarned reads its
        // width to shorten the name.
        var earned = new Label
        {
            Style = Typography.Title,
            Color = Palette.Green,
            Outline = Palette.Night,
            OutlineWidth = 4,
            Pivot = Pivots.Right,
        };
        return Surfaces.Bed(Width, RowHeight).Named("Row")
            .With(new RankingRowMatchSummaryInfoView
            {
                Position = position,
                User = user,
                Points = points,
                Level = level,
                Shield = shield,
                HighLight = light,
                RankingEarned = earned,
            })
            .With(
                light,
                new DisplayObject("Position") { X = left + 12, Components = { position } },
                new DisplayObject("User") { X = userX, Components = { user } },
                new DisplayObject("Points") { X = 164, Components = { points } },
                shield,
                new DisplayObject("Places Earned")
                {
                    X = userX + RankingRowMatchSummaryInfoView.UserWidth,
                    Components = { earned },
                });

        static Label Text(TextStyle style, float width, TextAlign align) => new()
        {
            Style = style,
            MaxWidth = width,
            ShrinkToFit = true,
            Align = align,
            Pivot = align == TextAlign.Left ? Pivots.Left : Pivots.Right,
        };
    }
}
