using Zorvanta.Contract.Slots;
using static Zorvanta.Contract.Slots.SlotsSymbol;

namespace Zorvanta.Server.Slots;

/// <summary>The five reels of a slot venue: how many pictures of each symbol they have, and what a spin wins.</summary>
sealed class VenueReels
{
    public const int Count = 5, Rows = 3;

    const int Scatters = 2;

    /// <summary>The additional symbol of each reel, from the left.</summary>
    static readonly (SlotsSymbol Symbol, int Pictures)[] Extras =
        [(VENUE_BONUS_LOW, 4), (BONUS, 7), (VENUE_BONUS_MEDIUM, 2), (BONUS, 7), (VENUE_BONUS_HIGH, 1)];

    /// <summary>The cells that each pay line passes, from the left.</summary>
    static readonly int[][] Lines =
    [
        .. Enumerable.Range(1, SlotsBets.MAX_LINES).Select(line => SlotsLineExtractor.GetLineCellIndex(line)
            .Select((row, reel) => Rows * reel + Rows - 1 - row).ToArray()),
    ];

    /// <summary>
    /// The number of pictures of the eight ordinary symbols, the number of wilds, and the first jackpot. The benchmark "slots"
    /// shows how much a venue pays out; check it after a change.
    /// </summary>
    static readonly Dictionary<string, VenueReels> ByVenue = new()
    {
        // A bit of everything.
        ["mine"] = new([12, 12, 12, 12, 12, 12, 12, 8], 4, 50_000),
        // Few prizes, but large ones.
        ["egypt"] = new([15, 14, 10, 9, 9, 9, 14, 14], 2, 100_000),
        // Many wilds.
        ["atlantis"] = new([20, 12, 12, 12, 9, 7, 7, 7], 6, 75_000),
        // Many small prizes.
        ["50sdinner"] = new([16, 12, 12, 10, 10, 10, 10, 6], 5, 40_000),
        // Frequent prizes, even on few lines.
        ["orchard"] = new([10, 10, 28, 24, 8, 6, 4, 2], 3, 60_000),
    };

    readonly SlotsSymbol[][] reels;

    VenueReels(int[] ordinary, int wilds, int jackpot)
    {
        FirstJackpot = jackpot;
        reels =
        [
            .. Extras.Select(extra => (SlotsSymbol[])
            [
                .. ordinary.SelectMany((pictures, index) => Enumerable.Repeat(SYMBOL_1 + index, pictures)),
                .. Enumerable.Repeat(WILD, wilds),
                .. Enumerable.Repeat(SCATTER, Scatters),
                .. Enumerable.Repeat(extra.Symbol, extra.Pictures),
            ]),
        ];
    }

    /// <summary>The coins that the server puts into a new jackpot.</summary>
    public int FirstJackpot { get; }

    /// <summary>The pictures of each reel.</summary>
    public IReadOnlyList<IReadOnlyList<SlotsSymbol>> Pictures => reels;

    public static VenueReels Of(SlotsVenue venue) => ByVenue[venue.Name];

    /// <summary>Fills the fifteen cells: reel after reel, each from the top row down.</summary>
    public void Spin(Span<SlotsSymbol> cells, Func<int, int> draw)
    {
        for (int reel = 0; reel < Count; reel++)
        {
            var pictures = reels[reel];
            // Draws three different pictures, skipping those that are already drawn.
            int top = draw(pictures.Length), middle = draw(pictures.Length - 1), bottom = draw(pictures.Length - 2);
            if (middle >= top) middle++;
            if (bottom >= Math.Min(top, middle)) bottom++;
            if (bottom >= Math.Max(top, middle)) bottom++;
            (cells[Rows * reel], cells[Rows * reel + 1], cells[Rows * reel + 2]) =
                (pictures[top], pictures[middle], pictures[bottom]);
        }
    }

    /// <summary>Shows the jackpot in the middle row, and no other prize.</summary>
    public static void ShowJackpot(Span<SlotsSymbol> cells, Func<int, int> draw)
    {
        for (int cell = 0; cell < cells.Length; cell++)
        {
            // No two neighbouring reels share a symbol.
            cells[cell] = cell % Rows == 1 ? JACKPOT : SYMBOL_1 + 2 * draw(4) + cell / Rows % 2;
        }
    }

    /// <summary>Returns the prizes of the first lines.</summary>
    public static List<VenuePrize> FindPrizes(ReadOnlySpan<SlotsSymbol> cells, int betPerLine, int lines)
    {
        var prizes = new List<VenuePrize>();
        for (int line = 0; line < lines; line++)
        {
            var (symbol, repetitions) = FindRun(cells, Lines[line]);
            int coins = SlotsLineAnalizer.CalculateMultiplier(symbol, repetitions) * betPerLine;
            if (coins > 0) prizes.Add(new(line, symbol, repetitions, coins));
        }
        int scatters = Math.Min(cells.Count(SCATTER), Count);
        int multiplier = SlotsLineAnalizer.CalculateScatterMultiplier(scatters);
        if (multiplier > 0) prizes.Add(new(0, SCATTER, scatters, multiplier * betPerLine * lines));
        return prizes;
    }

    /// <summary>
    /// Returns the better of two runs: the wilds at the beginning alone, or together with the symbol after them.
    /// </summary>
    static (SlotsSymbol, int) FindRun(ReadOnlySpan<SlotsSymbol> cells, int[] line)
    {
        int wilds = 0;
        while (wilds < Count && cells[line[wilds]] == WILD) wilds++;
        if (wilds == Count) return (WILD, wilds);
        var symbol = cells[line[wilds]];
        int run = wilds;
        if (symbol <= SYMBOL_8) while (run < Count && (cells[line[run]] == symbol || cells[line[run]] == WILD)) run++;
        return SlotsLineAnalizer.CalculateMultiplier(symbol, run) >= SlotsLineAnalizer.CalculateMultiplier(WILD, wilds)
            ? (symbol, run)
            : (WILD, wilds);
    }
}
