namespace Zorvanta.Contract.Players;

/// <summary>The player level that points give. Each level costs more than the one before.</summary>
public static class LevelCalculator
{
    public static int CalculateLevel(long amount) => Math.Max((int)Math.Floor((Math.Pow(amount * 12d, 0.4) - 7) / 10), 0);

    /// <summary>The inverse: (10 · level + 7)^2.5 / 12, rounded up.</summary>
    public static long CalculateMinimumScoreToReachLevel(int level) =>
        level == 0 ? 0 : (long)Math.Ceiling(Math.Pow(10d * level + 7, 2.5) / 12);
}
