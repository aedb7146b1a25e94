namespace Zorvanta.Contract.Slots;

public static class SlotsPrizeCalculator
{
    /// <summary>The coins that a player gets for reaching a level at the slot machines.</summary>
    public static int CalculateLevelUpPrize(int newLevel) => (int)Math.Round(Math.Pow(newLevel * 100d, 1.3));
}
