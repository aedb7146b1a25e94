using Zorvanta.Contract.Slots;
using static Zorvanta.Contract.Slots.PrizeTypesMiniSlots;

namespace Zorvanta.Server.Slots;

/// <summary>
/// What a player has collected at the mini slots, and the rules for it. The bars remember the bets that filled them, and the
/// prizes are in proportion to these: changing the bet brings no advantage.
/// </summary>
sealed class MiniSlotsState
{
    /// <summary>How often each outcome comes up in 100,000 spins. All other spins win nothing.</summary>
    static readonly (string Type, int Chance)[] Chances =
    [
        (SIMPLE, 16_000),
        (DOUBLE, 4500),
        (SYMBOL_1, 1800),
        (SYMBOL_2, 900),
        (SYMBOL_3, 400),
        (SYMBOL_4, 130),
        (SYMBOL_5, 50),
        (SYMBOL_6, 20),
        (SYMBOL_7, 8),
        (FREE_SPIN_NONE, 700),
        (FREE_SPIN_SIMPLE, 500),
        (FREE_SPIN_DOUBLE, 300),
        (FREE_SPIN, 900),
        (BONUS, 12_000),
        (RED_BONUS, 5000),
    ];

    const int Spins = 100_000, FreeSpinsAtOnce = 3;

    public int Bonus { get; set; }

    /// <summary>The sum of the bets whose spins brought a bonus, since the wheel last turned.</summary>
    public long BonusBets { get; set; }

    public int RedBonus { get; set; }

    /// <summary>The sum of the bets whose spins brought a red bonus, since a card was last turned.</summary>
    public long RedBets { get; set; }

    /// <summary>The number of free spins for each bet.</summary>
    public SortedDictionary<int, int> FreeSpins { get; set; } = [];

    public float Multiplier => BonusBets * 0.006f;

    public float RedMultiplier => RedCoins / 100f;

    /// <summary>The average value of the card that the player turns.</summary>
    public int RedCoins => (int)(RedBets * 7 / 10);

    public bool TryUseFreeSpin(int bet)
    {
        if (!FreeSpins.TryGetValue(bet, out int spins)) return false;
        if (spins > 1) FreeSpins[bet] = spins - 1;
        else FreeSpins.Remove(bet);
        return true;
    }

    public void AddFreeSpins(int bet, int spins = FreeSpinsAtOnce) =>
        FreeSpins[bet] = FreeSpins.GetValueOrDefault(bet) + spins;

    /// <summary>Plays a spin that is paid for, and returns its outcome and the coins won.</summary>
    public (string Type, int Prize) Spin(int bet, Jackpot jackpot, Func<int, int> draw)
    {
        int coins = jackpot.Play(bet, draw);
        if (coins > 0) return (JACKPOT, coins);
        string type = DrawType(draw);
        if (type == FREE_SPIN) AddFreeSpins(bet);
        if (type == BONUS) (Bonus, BonusBets) = (Math.Min(Bonus + 1, FULL_BAR), BonusBets + bet);
        if (type == RED_BONUS) (RedBonus, RedBets) = (Math.Min(RedBonus + 1, FULL_BAR), RedBets + bet);
        return (type, Multipliers[type] * bet);
    }

    /// <summary>Turns the wheel for a full bar, and empties the bar.</summary>
    public (MiniBonusResult Result, int Prize) TurnWheel(Func<int, int> draw)
    {
        var result = new MiniBonusResult { Bonus = draw(Sectors.Count), Multiplier = Multiplier };
        (Bonus, BonusBets) = (0, 0);
        return (result, CalculateSectorPrize(result.Bonus, result.Multiplier));
    }

    static string DrawType(Func<int, int> draw)
    {
        int spin = draw(Spins);
        foreach (var (type, chance) in Chances)
        {
            if (spin < chance) return type;
            spin -= chance;
        }
        return NONE;
    }
}
