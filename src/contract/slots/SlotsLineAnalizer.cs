namespace Zorvanta.Contract.Slots;

/// <summary>The pay table of the slot venues. The server pays by it, and the game shows it.</summary>
public static class SlotsLineAnalizer
{
    /// <summary>The multipliers for three, four and five equal symbols in a row, counted from the first reel.</summary>
    static readonly Dictionary<SlotsSymbol, int[]> Multipliers = new()
    {
        [SlotsSymbol.SYMBOL_1] = [1, 2, 10],
        [SlotsSymbol.SYMBOL_2] = [2, 5, 25],
        [SlotsSymbol.SYMBOL_3] = [5, 10, 50],
        [SlotsSymbol.SYMBOL_4] = [10, 25, 100],
        [SlotsSymbol.SYMBOL_5] = [20, 50, 200],
        [SlotsSymbol.SYMBOL_6] = [25, 100, 300],
        [SlotsSymbol.SYMBOL_7] = [40, 125, 500],
        [SlotsSymbol.SYMBOL_8] = [50, 250, 1000],
        [SlotsSymbol.WILD] = [100, 1000, 10000],
    };

    /// <summary>How many times the bet per line a line pays. Only the best combination on a line is paid.</summary>
    public static int CalculateMultiplier(SlotsSymbol symbol, int repetitions) =>
        symbol == SlotsSymbol.WILD && repetitions == 2 ? 10
        : repetitions is >= 3 and <= 5 && Multipliers.TryGetValue(symbol, out int[]? row) ? row[repetitions - 3]
        : 0;

    /// <summary>How many times the whole stake of the spin scatter symbols pay, wherever they are.</summary>
    public static int CalculateScatterMultiplier(int repetitions) => repetitions switch { 3 => 10, 4 => 20, 5 => 50, _ => 0 };
}
