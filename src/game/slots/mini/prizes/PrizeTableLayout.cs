/*
 * Builds a window that lists the paying results in two columns, best first, with remarks on the
 * free spin and bonus symbols below. Build picks and sorts the results from the shared
 * multipliers, and each row derives its sample symbols from the name of its result. A click on the
 * veil runs the same close action that the window gets.
 */
using Zorvanta.Contract.Slots;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>Builds the table of what each row of symbols pays, and what the special symbols do.</summary>
static class PrizeTableLayout
{
    const float Width = 640, Height = 660, RowHeight = 56, Symbol = 46, Column = 290;

    public static DisplayObject Build(Action close)
    {
        var veil = Surfaces.Veil();
        veil.Get<TouchArea>()!.Clicked = close;
        var window = Surfaces.Window(() => Trans.MiniSlots.PrizeTableTitle, Width, Height, close);
        // The jackpot is put in front by hand, so it needs no multiplier; one above zero would
        // list it twice. Free spins are left to the remark below.
        string[] paying = [.. PrizeTypesMiniSlots.Multipliers.Where(entry => entry.Value > 0 && !IsFreeSpin(entry.Key))
            .OrderByDescending(entry => entry.Value).Select(entry => entry.Key).Prepend(PrizeTypesMiniSlots.JACKPOT)];
        int half = (paying.Length + 1) / 2;
        for (int i = 0; i < paying.Length; i++)
        {
            // Nine results make half 5, so the seventh (i = 6) goes to the right column, second
            // row, at height 214 - 62 = 152. A sixth row would land at -96, below the line of text
            // at -82.
            window.Add(BuildRow(paying[i]).At(
                i < half ? -Column / 2 - 6 : Column / 2 + 6, 214 - i % half * (RowHeight + 6)));
        }
        return new DisplayObject("Prize Table").With(new Panel()).With(
            veil,
            window.With(
                Texts.Line(() => Trans.MiniSlots.PrizeTableFromLeft, Typography.Small, Palette.Mist, 2 * Column).At(0, -82),
                BuildRemark(() => Trans.MiniSlots.PrizeTableFreeSlotText, ResultLine.FreeSpin).At(0, -144),
                BuildRemark(() => Trans.MiniSlots.PrizeTableDiamondText, ResultLine.Bonus, ResultLine.RedBonus).At(0, -236)));
    }

    static bool IsFreeSpin(string type) => type.StartsWith(PrizeTypesMiniSlots.FREE_SPIN, StringComparison.Ordinal);

    static DisplayObject BuildRow(string type)
    {
        var row = Surfaces.Bed(Column, RowHeight);
        // Other names must end in the digit of their symbol: a final '4' gives three symbols with
        // id 4.
        int[] symbols = type switch
        {
            PrizeTypesMiniSlots.JACKPOT => [ResultLine.Jackpot, ResultLine.Jackpot, ResultLine.Jackpot],
            PrizeTypesMiniSlots.SIMPLE => [1],
            PrizeTypesMiniSlots.DOUBLE => [1, 1],
            _ => [.. Enumerable.Repeat(type[^1] - '0', ResultLine.Columns)],
        };
        for (int i = 0; i < symbols.Length; i++) row.Add(BuildSymbol(symbols[i]).At(-112 + i * (Symbol + 3), 0));
        return row.With(Texts.Line(
            () => type == PrizeTypesMiniSlots.JACKPOT
                ? Trans.MiniSlots.jackpot : MyUtils.NumberToTimes(PrizeTypesMiniSlots.Multipliers[type]),
            Typography.Number, Palette.BrassLight, 104, TextAlign.Right)
            .At(Column / 2 - 16, 0));
    }

    static DisplayObject BuildRemark(Func<string> text, params ReadOnlySpan<int> symbols)
    {
        const float width = 2 * Column + 12;
        var remark = Surfaces.Bed(width, 84);
        // The symbols are centred around 70 from the left edge: two of them sit 25 to either side
        // of it, clear of the text that starts at 130.
        for (int i = 0; i < symbols.Length; i++)
            remark.Add(BuildSymbol(symbols[i]).At(70 - width / 2 + (i - (symbols.Length - 1) / 2f) * (Symbol + 4), 0));
        return remark.With(
            Texts.Create(text, Typography.Small, Palette.Ivory, width - 160, TextAlign.Left).At(130 - width / 2, 0));
    }

    static DisplayObject BuildSymbol(int id) => new("Symbol")
    {
        Components = { new Sprite(MiniSlotsPictures.Atlas, MiniSlotsPictures.Symbol(id)) { Width = Symbol, Height = Symbol } },
    };
}
