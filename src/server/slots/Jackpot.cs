using Zorvanta.Contract.Slots;

namespace Zorvanta.Server.Slots;

/// <summary>
/// The jackpot of a machine, which all who play there fill with one coin of a hundred. Each coin of a stake wins it equally
/// often, so that it is worth the same to everybody.
/// </summary>
sealed class Jackpot(string machine, long staked = 0)
{
    /// <summary>One of so many coins wins it.</summary>
    const int Odds = 10_000_000;

    const int FirstMiniJackpot = 200_000;

    /// <summary>The coins in it at the beginning, which the house gives.</summary>
    readonly int start = SlotsVenue.Find(machine) is { } venue ? VenueReels.Of(venue).FirstJackpot : FirstMiniJackpot;

    /// <summary>Since it was last won.</summary>
    public long Staked { get; private set; } = staked;

    public int Coins => (int)Math.Min(start + Staked / 100, int.MaxValue);

    /// <summary>The coins won, which are 0 nearly always.</summary>
    public int Play(int stake, Func<int, int> draw)
    {
        Staked += stake;
        if (draw(Odds) >= stake) return 0;
        int won = Coins;
        Staked = 0;
        return won;
    }
}
