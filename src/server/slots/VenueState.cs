using Zorvanta.Contract.Slots;
using static Zorvanta.Contract.Slots.SlotsSymbol;

namespace Zorvanta.Server.Slots;

/// <summary>
/// What a player has collected in one slot venue, and the rules for it. All prizes are in proportion to the stakes that were
/// played for them: changing the bet brings no advantage.
/// </summary>
sealed class VenueState
{
    public const int FullBar = 20;

    /// <summary>What the twelve cards of a full bar pay with a multiplier of 1; 70 on average.</summary>
    static readonly int[] Cards = [10, 15, 20, 25, 30, 40, 50, 60, 80, 100, 150, 260];

    /// <summary>How many fifths of the stake a symbol of each level adds to that level's prize.</summary>
    static readonly int[] Fifths = [1, 2, 5];

    /// <summary>The filled part of the bar, up to <see cref="FullBar"/>.</summary>
    public int Bonus { get; set; }

    /// <summary>The sum of the stakes that brought a bonus, counted once for each bonus, since a card was last turned.</summary>
    public long BonusStakes { get; set; }

    /// <summary>The low, medium and high level.</summary>
    public List<VenueBonusLevel> Levels { get; set; } = [new(), new(), new()];

    public float Multiplier => BonusStakes / 320f;

    /// <summary>Plays a spin that is paid for.</summary>
    public VenueSpin Spin(VenueReels reels, int betPerLine, int lines, Jackpot jackpot, Func<int, int> draw)
    {
        var symbols = new SlotsSymbol[VenueReels.Count * VenueReels.Rows];
        int stake = betPerLine * lines, coins = jackpot.Play(stake, draw);
        if (coins > 0)
        {
            VenueReels.ShowJackpot(symbols, draw);
            return new(symbols, [new(0, JACKPOT, 1, coins)]);
        }
        reels.Spin(symbols, draw);
        foreach (var symbol in symbols) Collect(symbol, stake);
        return new(symbols, VenueReels.FindPrizes(symbols, betPerLine, lines));
    }

    /// <summary>Draws one of the cards for a full bar, and empties the bar.</summary>
    public SlotBonusResponse TurnCard(Func<int, int> draw)
    {
        List<int> prizes = [.. Cards.Select(card => (int)Math.Round(card * (double)Multiplier))];
        (Bonus, BonusStakes) = (0, 0);
        return new() { Prize = prizes[draw(prizes.Count)], AllPrizes = prizes };
    }

    /// <summary>Empties the full levels and returns their coins.</summary>
    public int EmptyFullLevels()
    {
        int coins = Levels.Where(level => level.IsFull).Sum(level => level.Prize);
        Levels = [.. Levels.Select(level => level.IsFull ? new() : level)];
        return coins;
    }

    public void WriteLevelsTo(SlotsUserVenueBonus answer)
    {
        (answer.LowBonus, answer.LowBonusPrize) = (Levels[0].Count, Levels[0].Prize);
        (answer.MediumBonus, answer.MediumBonusPrize) = (Levels[1].Count, Levels[1].Prize);
        (answer.HighBonus, answer.HighBonusPrize) = (Levels[2].Count, Levels[2].Prize);
    }

    void Collect(SlotsSymbol symbol, int stake)
    {
        if (symbol == BONUS) (Bonus, BonusStakes) = (Math.Min(Bonus + 1, FullBar), BonusStakes + stake);
        // Stakes are multiples of five.
        else if (symbol >= VENUE_BONUS_LOW) Levels[symbol - VENUE_BONUS_LOW].Add(stake / 5 * Fifths[symbol - VENUE_BONUS_LOW]);
    }
}
