/*
 * Builds the rules pop-up of a zone. PagesOf picks the sets of rules, BuildPage lays each set out
 * as a grid of cards, and Build puts all pages in the same place, where only the chosen one is
 * active. With more than one page there are tabs; their choice and the callback given to RulesView
 * both end in the local Show.
 */
using Zorvanta.Contract;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Ui;
using Zorvanta.Rules;

namespace Zorvanta.Game.Billiards;

/// <summary>The rules of a game kind: six small tables with a sentence each, and a page for each of its modes.</summary>
static class RulesLayout
{
    /// <summary>
    /// BuildPage subtracts 1 from the column index, which centres the grid only for three columns.
    /// </summary>
    const int Columns = 3;
    const float Card = 290, CardHeight = 262, Inset = 7, Gap = 12, Margin = 14, Side = Surfaces.Rail + Margin, TabsHeight = 52;

    public static DisplayObject Build(string zone)
    {
        // The cards take 3 * 290 + 2 * 12 = 894 in width and 2 * 262 + 12 = 536 in height; sides,
        // title bar and tabs come on top.
        var pages = PagesOf(zone);
        bool hasTabs = pages.Length > 1;
        float width = Columns * Card + (Columns - 1) * Gap + 2 * Side,
            cards = 2 * CardHeight + Gap,
            height = Measures.TitleBar + Margin + (hasTabs ? TabsHeight + Gap : 0) + cards + Side;
        // Positions count from the middle of the window with y upwards. This shift leaves exactly
        // Side below the cards, and the rest of the height goes to the title bar and the tabs.
        DisplayObject[] shown = [.. pages.Select(page => BuildPage(page.Rules).At(0, Side + (cards - height) / 2))];
        var panel = Surfaces.PopUp(() => Trans.Rules.title, width, height, out var window);
        window.With(shown);
        // Stays null for a single page; the callback below captures it.
        Tabs? tabs = null;
        if (hasTabs)
        {
            var bar = Tabs.Create(width - 2 * Side, Show, [.. pages.Select(page => page.Title)]);
            window.Add(bar.At(0, height / 2 - Measures.TitleBar - Margin - TabsHeight / 2));
            tabs = bar.Get<Tabs>();
        }
        // Without this call all pages would be active at once until a mode is chosen.
        Show(0);
        return panel.With(new RulesView(mode =>
        {
            // FindIndex returns -1 for a null or unknown mode, which Max turns into the first
            // page.
            int page = Math.Max(0, Array.FindIndex(pages, page => page.Mode == mode));
            tabs?.Selected = page;
            Show(page);
        }));

        void Show(int chosen)
        {
            for (int i = 0; i < shown.Length; i++) shown[i].IsActive = i == chosen;
        }
    }

    static DisplayObject BuildPage(Rule[] rules)
    {
        var page = new DisplayObject("Page");
        foreach (var (i, rule) in rules.Index())
        {
            // Card 4, for example, gets column 4 % 3 - 1 = 0 and, by integer division, row 1, so
            // it lies at x = 0 and y = -0.5 * 274 = -137. The height allows for two rows, so a
            // page can hold at most six rules.
            const float stepX = Card + Gap, stepY = CardHeight + Gap;
            // 262 - 157 - 7 = 98. The drawing spans y from 124 down to -33 on its card, and the
            // text is centred in the 98 units below that.
            const float textHeight = CardHeight - RulesDrawing.Height - Inset;
            page.Add(Surfaces.Bed(Card, CardHeight, Measures.Round).With(
                rule.Drawing.At(0, (CardHeight - RulesDrawing.Height) / 2 - Inset),
                Texts.Create(rule.Text, Typography.Small, Palette.Ivory, Card - 24).At(0, (textHeight - CardHeight) / 2)))
                .At((i % Columns - 1) * stepX, (0.5f - i / Columns) * stepY);
        }
        return page;
    }

    /// <summary>
    /// Every zone other than the two pool games gets the two carom pages. The titles of single
    /// pages stay empty because no tabs are built for them.
    /// </summary>
    static Page[] PagesOf(string zone) => zone switch
    {
        GameZone.EightBall => [new("", () => "", EightBall())],
        GameZone.NineBall => [new("", () => "", NineBall())],
        _ =>
        [
            new(PoolRules.FrenchMode, () => TransGame.Limbo.title_frenchbilliard, CushionCaroms()),
            new(PoolRules.CaramboleMode, () => TransGame.Limbo.title_carambole, Carambole()),
        ],
    };

    /// <summary>
    /// Four shared rules and two of its own fill the six cards. The first way touches the red ball,
    /// then the cushions at x = 119, y = 60 and y = -60, and only then the yellow ball.
    /// </summary>
    static Rule[] CushionCaroms() =>
    [
        .. FirstOfCaroms(),
        new(() => Trans.Vars(Trans.Rules.cushion_points,
            ("one", $"{TurnAnalizerCarambole.POINTS_1_CUSHION}"), ("two", $"{TurnAnalizerCarambole.POINTS_2_CUSHION}"),
            ("three", $"{TurnAnalizerCarambole.POINTS_3_CUSHION_SHORT}"),
            ("long", $"{TurnAnalizerCarambole.POINTS_3_CUSHION_LONG}"),
            ("four", $"{TurnAnalizerCarambole.POINTS_4_CUSHION}")),
            RulesDrawing.Plain().Way(new(-82, 22), new(40, -20), new(119, 6), new(60, 60), new(-50, -60), new(-98, -12))
                .White(-82, 22).Red(40, -20).Yellow(-98, -12)),
        new(() => Trans.Vars(Trans.Rules.ten_turns, ("turns", $"{TurnAnalizerCarambole.TURNS_TO_FINISH_MATCH}")),
            RulesDrawing.Plain().Prize($"{TurnAnalizerCarambole.TURNS_TO_FINISH_MATCH}")),
    ];

    /// <summary>
    /// The way ends at x = 76, the edge of the red ball: 88 less half the ball size of 24.
    /// </summary>
    static Rule[] Carambole() =>
    [
        .. FirstOfCaroms(),
        new(() => Trans.Rules.play_on,
            RulesDrawing.Plain().Way(new(12, -26), new(76, -26)).Cue(12, -26).White(12, -26).Red(88, -26).Yellow(44, 30)),
        new(() => Trans.Vars(Trans.Rules.six_caroms, ("caroms", $"{TurnAnalizerCarambole.CARAMBOLES_TO_WIN}")),
            RulesDrawing.Plain().Prize($"{TurnAnalizerCarambole.CARAMBOLES_TO_WIN}")),
    ];

    /// <summary>
    /// Must create new drawings at each call, because both carom pages use these rules and each
    /// adds the tables to its own cards.
    /// </summary>
    static Rule[] FirstOfCaroms() =>
    [
        Shoot(RulesDrawing.Plain().Way(new(12, 0), new(76, 0)).Cue(12, 0).White(12, 0).Red(88, 0)),
        Spin(RulesDrawing.Plain()),
        new(() => Trans.Rules.two_balls, RulesDrawing.Plain().White(-40, 0, 1.8f).Yellow(40, 0, 1.8f)),
        new(() => Trans.Rules.carom, RulesDrawing.Plain().Way(new(-84, -34), new(10, -14), new(66, 60), new(92, -6))
            .White(-84, -34).Red(10, -14).Yellow(92, -6)),
    ];

    /// <summary>
    /// Two shared rules, the groups, two fouls and the black ball make six; NineBall is composed in
    /// the same way.
    /// </summary>
    static Rule[] EightBall() =>
    [
        .. FirstOfPool(),
        new(() => Trans.Rules.groups, RulesDrawing.Pool()
            .Ball(1, -86, 0).Ball(2, -58, 0).Ball(3, -30, 0).Ball(9, 30, 0).Ball(10, 58, 0).Ball(11, 86, 0)),
        .. Fouls(),
        new(() => Trans.Rules.black_ball, RulesDrawing.Pool().Way(new(46, -14), new(118, -59)).Ball(8, 46, -14).White(-2, 16)
            .Way(new(-2, 16), new(32, -5))),
    ];

    static Rule[] NineBall() =>
    [
        .. FirstOfPool(),
        new(() => Trans.Rules.lowest_ball, RulesDrawing.Pool().Way(new(-70, -20), new(4, 14)).White(-70, -20)
            .Ball(1, 16, 20).Ball(4, 40, -28).Ball(7, 78, 12)),
        .. Fouls(),
        new(() => Trans.Rules.nine_ball, RulesDrawing.Pool().Way(new(46, -14), new(118, -59)).Ball(9, 46, -14).White(-2, 16)
            .Way(new(-2, 16), new(32, -5))),
    ];

    static Rule[] FirstOfPool() =>
    [
        Shoot(RulesDrawing.Pool().Way(new(12, 0), new(76, 0)).Cue(12, 0).White(12, 0).Ball(1, 88, 0)),
        Spin(RulesDrawing.Pool()),
    ];

    /// <summary>
    /// In the first drawing the way turns at ball 5 and ends in the lower right corner, with a
    /// second white ball shortly before it.
    /// </summary>
    static Rule[] Fouls() =>
    [
        new(() => Trans.Rules.foul, RulesDrawing.Pool().Way(new(-50, 20), new(28, -4), new(118, -59))
            .Ball(5, 40, 8).White(-50, 20).White(100, -48).Sign(Icons.Close, Palette.Red, 62, 34)),
        new(() => Trans.Rules.ball_in_hand, RulesDrawing.Pool().Way(new(-70, -22), new(14, 22)).White(-70, -22)
            .White(26, 28).Sign(Icons.Hand, Palette.Ivory, 40, 2)),
    ];

    static Rule Shoot(RulesDrawing drawing) => new(() => TransGame.Match.how_to_shoot, drawing);

    /// <summary>
    /// Adds the disc to the drawing it is given and keeps that same drawing.
    /// </summary>
    static Rule Spin(RulesDrawing drawing) => new(() => TransGame.Match.spin_hint, drawing.Spin());

    sealed record Rule(Func<string> Text, RulesDrawing Picture)
    {
        /// <summary>
        /// Returns the same object each time, so a rule can stand on one card only.
        /// </summary>
        public DisplayObject Drawing => Picture.Table;
    }

    /// <param name="Mode">Empty if the game kind has only one mode.</param>
    sealed record Page(string Mode, Func<string> Title, Rule[] Rules);
}
