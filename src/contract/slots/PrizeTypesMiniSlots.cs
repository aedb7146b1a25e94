namespace Zorvanta.Contract.Slots;

/// <summary>The possible results of a spin at the mini slots, and how many times the bet each pays.</summary>
public static class PrizeTypesMiniSlots
{
    public const string NONE = "NONE";
    public const string SIMPLE = "SIMPLE";
    public const string DOUBLE = "DOUBLE";
    public const string SYMBOL_1 = "SYMBOL_1";
    public const string SYMBOL_2 = "SYMBOL_2";
    public const string SYMBOL_3 = "SYMBOL_3";
    public const string SYMBOL_4 = "SYMBOL_4";
    public const string SYMBOL_5 = "SYMBOL_5";
    public const string SYMBOL_6 = "SYMBOL_6";
    public const string SYMBOL_7 = "SYMBOL_7";

    /// <summary>Pays the jackpot. The amount is in the server's answer.</summary>
    public const string JACKPOT = "JACKPOT";

    /// <summary>The reels spin once more immediately, and the second spin pays nothing.</summary>
    public const string FREE_SPIN_NONE = "FREE_SPIN_NONE";

    /// <summary>The reels spin once more immediately, and the second spin pays <see cref="SIMPLE"/>.</summary>
    public const string FREE_SPIN_SIMPLE = "FREE_SPIN_SIMPLE";

    /// <summary>The reels spin once more immediately, and the second spin pays <see cref="DOUBLE"/>.</summary>
    public const string FREE_SPIN_DOUBLE = "FREE_SPIN_DOUBLE";

    /// <summary>Free spins with the same bet. They are kept until the player uses them.</summary>
    public const string FREE_SPIN = "FREE_SPIN";

    public const string BONUS = "BONUS";
    public const string RED_BONUS = "RED_BONUS";

    /// <summary>The number of bonus symbols that fill a bonus bar, the ordinary or the red one.</summary>
    public const int FULL_BAR = 25;

    public static IReadOnlyDictionary<string, int> Multipliers { get; } = new OrderedDictionary<string, int>
    {
        [NONE] = 0,
        [SIMPLE] = 1,
        [DOUBLE] = 3,
        [SYMBOL_1] = 5,
        [SYMBOL_2] = 10,
        [SYMBOL_3] = 25,
        [SYMBOL_4] = 50,
        [SYMBOL_5] = 100,
        [SYMBOL_6] = 200,
        [SYMBOL_7] = 500,
        [JACKPOT] = 0,
        [FREE_SPIN_NONE] = 0,
        [FREE_SPIN_SIMPLE] = 1,
        [FREE_SPIN_DOUBLE] = 3,
        [FREE_SPIN] = 0,
        [BONUS] = 0,
        [RED_BONUS] = 0,
    };

    /// <summary>The sectors of the wheel that spins when the bonus bar is full.</summary>
    public static IReadOnlyList<int> Sectors { get; } =
        [10, 250, 50, 1, 20, 0, 100, 5, 10, 250, 50, 1, 20, 1000, 100, 5];

    /// <summary>The prize of a sector: its value times the multiplier that the bar has collected.</summary>
    public static int CalculateSectorPrize(int sector, float multiplier) => (int)Math.Round(Sectors[sector] * (double)multiplier);
}
