using Zorvanta.Contract.Slots;

namespace Zorvanta.Server.Slots;

/// <summary>
/// The jackpot of a machine. One percent of all stakes goes into it. The chance to win is proportional to the stake, so that it
/// is fair to all players.
/// </summary>
sealed class Jackpot(string machine, long staked = 0)
{
    /// <summary>Each staked coin wins the jackpot with a chance of one in this number.</summary>
    const int Odds = 10_000_000;

    const int FirstMiniJackpot = 200_000;

    /// <summary>The coins that the server puts into a new jackpot.</summary>
    readonly int start = SlotsVenue.Find(machine) is { } venue ? VenueReels.Of(venue).FirstJackpot : FirstMiniJackpot;

    /// <summary>The coins staked since the jackpot was last won.</summary>
    public long Staked { get; private set; } = staked;

    public int Coins => (int)Math.Min(start + Staked / 100, int.MaxValue);

    /// <summary>Counts a stake and returns the coins won, which is nearly always 0.</summary>
    public int Play(int stake, Func<int, int> draw)
    {
        Staked += stake;
        if (draw(Odds) >= stake) return 0;
        int won = Coins;
        Staked = 0;
        return won;
    }
}
