namespace Zorvanta.Server.Slots;

/// <summary>
/// The jackpot of a machine, which all who play there fill with one coin of a hundred. Each coin of a stake wins it equally
/// often, so that it is worth the same to everybody.
/// </summary>
sealed class Jackpot(long staked = 0)
{
    const int Start = 50_000, Odds = 10_000_000;

    /// <summary>Since it was last won.</summary>
    public long Staked { get; private set; } = staked;

    public int Coins => (int)Math.Min(Start + Staked / 100, int.MaxValue);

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
