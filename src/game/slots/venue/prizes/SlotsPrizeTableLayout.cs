/*
 * Builds the prize table in two stages. Build creates the pop-up, its tabs and the view without
 * needing a theme; the view later calls BuildPages and BuildKeys with the venue's theme and puts
 * the results into the window. Multipliers come from SlotsLineAnalizer and line shapes from
 * SlotsLineExtractor, so the table holds no payout numbers of its own. Positions are measured from
 * the middle, with y growing upwards.
 */
using Zorvanta.Contract.Slots;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>
/// Builds the table of prizes, with a page each for the ordinary symbols, the special symbols and the pay lines.
/// </summary>
static class SlotsPrizeTableLayout
{
    const float Width = 960, Height = 690, PageWidth = Width - 90;

    public static DisplayObject Build()
    {
        var table = Surfaces.PopUp(() => Trans.Slots.prizetable_prize_table, Width, Height, out var window);
        var view = new SlotsPrizeTableView(window);
        // The index of the chosen tab goes to ShowPage, so the tabs must keep the order of the
        // array from BuildPages.
        var tabs = Tabs.Create(PageWidth, view.ShowPage,
            () => Trans.Slots.prizes_button, () => Trans.Slots.prizetable_specials,
            () => Trans.Slots.prizetable_line_combinations);
        window.Add(tabs.At(0, Height / 2 - Measures.TitleBar - 42));
        return table.With(view);
    }

    /// <summary>
    /// The text is a function that reads ChoosesLines, so the hint about line keys appears only for
    /// themes where the player chooses lines. It sits 34 units above the bottom edge, at y = 34 -
    /// 345 = -311.
    /// </summary>
    public static DisplayObject BuildKeys(SlotsTheme theme) => Texts.Line(
        () => theme.ChoosesLines ? $"{Trans.Slots.keys}  ·  {Trans.Slots.keys_lines}" : Trans.Slots.keys,
        Typography.Caption, Palette.Faint, PageWidth).At(0, 34 - Height / 2);

    public static DisplayObject[] BuildPages(SlotsTheme theme) => [BuildSymbols(theme), BuildSpecials(theme), BuildLines()];

    static DisplayObject BuildSymbols(SlotsTheme theme)
    {
        var page = new DisplayObject("Symbols").With(Texts.Small(
            () => $"{Trans.Slots.prizetable_combination_description} {Trans.Slots.prizetable_times_bet}", PageWidth).At(0, 176));
        // The most valuable first.
        for (int i = 0; i < 8; i++)
        {
            // Counts down from SYMBOL_8 in two rows of four cards. For i = 5 this is SYMBOL_3, in
            // the second column of the lower row, at x = (1 - 1.5) * 219 = -109.5 and y = 38 - 208
            // = -170.
            var symbol = SlotsSymbol.SYMBOL_8 - i;
            var card = page.Add(Surfaces.Bed(210, 198)).At((i % 4 - 1.5f) * 219, 38 - i / 4 * 208).With(
                new DisplayObject("Symbol") { X = -50, Components = { theme.Symbol(symbol, 100) } });
            for (int count = 5; count >= 3; count--)
            {
                string times = MyUtils.NumberToTimes(SlotsLineAnalizer.CalculateMultiplier(symbol, count));
                // Puts five symbols at 44, four at 0 and three at -44, so the highest count is on
                // top.
                float y = (count - 4) * 44;
                card.With(
                    new DisplayObject("Count")
                    {
                        X = 14,
                        Y = y,
                        Components = { new Label { Text = $"{count}", Style = Typography.Small, Color = Palette.Faint } },
                    },
                    new DisplayObject("Times")
                    {
                        X = 28,
                        Y = y,
                        Components =
                        {
                            new Label { Text = times, Style = Typography.Body, Color = Palette.BrassLight, Pivot = Pivots.Left },
                        },
                    });
            }
        }
        return page;
    }

    static DisplayObject BuildSpecials(SlotsTheme theme)
    {
        var page = new DisplayObject("Specials");
        (SlotsSymbol Symbol, Func<string> Text)[] rows =
        [
            (SlotsSymbol.WILD, () => Trans.Slots.prizetable_wild_description),
            (SlotsSymbol.SCATTER, () =>
                $"{Trans.Slots.prizetable_scatter_description} {Trans.Slots.prizetable_times_total_bet}"),
            (SlotsSymbol.BONUS, () =>
                $"{Trans.Slots.prizetable_bonus_description} {Trans.Slots.prizetable_bonus_bar_description}"),
            (SlotsSymbol.VENUE_BONUS_HIGH, () => Trans.Slots.prizetable_venue_bonus),
            (SlotsSymbol.JACKPOT, () =>
                $"{Trans.Slots.prizetable_jackpot_get_prize_1} {Trans.Slots.prizetable_jackpot_get_prize_2}"),
        ];
        foreach (var (i, (symbol, text)) in rows.Index())
        {
            const float left = -PageWidth / 2, height = 80;
            var row = Surfaces.Bed(PageWidth, height).At(0, 152 - i * (height + 6)).With(
                new DisplayObject("Symbol") { X = left + 50, Components = { theme.Symbol(symbol, 72) } });
            // Wilds are listed from two symbols, scatters from three. An empty string marks a row
            // without multipliers, which the width and the payout label below depend on.
            string pays = symbol switch
            {
                SlotsSymbol.WILD => Pays(2, 5, count => SlotsLineAnalizer.CalculateMultiplier(SlotsSymbol.WILD, count)),
                SlotsSymbol.SCATTER => Pays(3, 5, SlotsLineAnalizer.CalculateScatterMultiplier),
                _ => "",
            };
            // Rows with payouts keep space for them on the right; the others give the description
            // 870 - 120 = 750 units.
            float textWidth = pays.Length > 0 ? 440 : PageWidth - 120;
            row.Add(Texts.Create(text, Typography.Small, Palette.Ivory, textWidth, Engine.Text.TextAlign.Left).At(left + 104, 0));
            if (pays.Length > 0)
                row.Add(Texts.Line(() => pays, Typography.Small, Palette.BrassLight, 300).At(PageWidth / 2 - 160, 0));
            page.Add(row);
        }
        return page;
    }

    static DisplayObject BuildLines()
    {
        const int perRow = 6;
        var page = new DisplayObject("Lines");
        // Lines are numbered from 1, as GetLineCellIndex and ColorOf are given them here; only the
        // place in the grid counts from 0.
        for (int line = 1; line <= SlotsBets.MAX_LINES; line++)
        {
            int place = line - 1;
            page.Add(BuildLine(line).At((place % perRow - (perRow - 1) / 2f) * 146, 162 - place / perRow * 84));
        }
        return page;
    }

    static DisplayObject BuildLine(int line)
    {
        const float dot = 16, step = 19;
        var picture = new DisplayObject("Line").With(new DisplayObject("Number")
        {
            X = -62,
            Components = { new Label { Text = $"{line}", Style = Typography.Caption, Color = PayLine.ColorOf(line) } },
        });
        // Holds one row index per reel, from the left, with 0 as the bottom row. A cell takes the
        // line's colour where its row equals that index, so each column has at most one coloured
        // cell.
        var rows = SlotsLineExtractor.GetLineCellIndex(line);
        for (int column = 0; column < rows.Count; column++)
        {
            for (int row = 0; row < Reel.Rows; row++)
            {
                picture.Add(new DisplayObject("Cell")
                {
                    X = (column - 1.6f) * step,
                    Y = (row - 1) * step,
                    Components =
                    {
                        new Frame(dot, dot, 4) { Color = rows[column] == row ? PayLine.ColorOf(line) : new(0x28FFFFFF) },
                    },
                });
            }
        }
        return picture;
    }

    /// <summary>Lists the multiplier of the bet for each number of symbols.</summary>
    static string Pays(int from, int to, Func<int, int> multiplier) => string.Join(
        "   ", Enumerable.Range(from, to - from + 1).Select(count => $"{count}: {MyUtils.NumberToTimes(multiplier(count))}"));
}
