namespace Zorvanta.Contract.Players;

/// <summary>Calculates a player's level from their points. Each level takes more points than the one before.</summary>
public static class LevelCalculator
{
    /// <summary>Points of the slot machines count a hundredth.</summary>
    const int SlotsPointsPerPoint = 100;

    public static int CalculateLevel(long amount) => Math.Max((int)Math.Floor((Math.Pow(amount * 12d, 0.4) - 7) / 10), 0);

    /// <summary>The level for points of the slot machines.</summary>
    public static int CalculateSlotsLevel(long amount) => CalculateLevel(amount / SlotsPointsPerPoint);

    /// <summary>The inverse of <see cref="CalculateLevel"/>: (10 · level + 7)^2.5 / 12, rounded up.</summary>
    public static long CalculateMinimumScoreToReachLevel(int level) =>
        level == 0 ? 0 : (long)Math.Ceiling(Math.Pow(10d * level + 7, 2.5) / 12);

    /// <summary>The share of the current level that is still missing: 1 at its start, near 0 at its end.</summary>
    public static float PercentageToNextLevel(long amount)
    {
        int level = CalculateLevel(amount);
        long low = CalculateMinimumScoreToReachLevel(level), high = CalculateMinimumScoreToReachLevel(level + 1);
        return 1 - (float)(amount - low) / (high - low);
    }

    /// <summary>Like <see cref="PercentageToNextLevel"/>, for points of the slot machines.</summary>
    public static float PercentageToNextSlotsLevel(long amount)
    {
        int level = CalculateSlotsLevel(amount);
        long low = CalculateMinimumScoreToReachLevel(level) * SlotsPointsPerPoint;
        long high = CalculateMinimumScoreToReachLevel(level + 1) * SlotsPointsPerPoint;
        return 1 - (float)(amount - low) / (high - low);
    }
}
