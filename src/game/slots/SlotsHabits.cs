namespace Zorvanta.Game.Slots;

/// <summary>What the slots know of the player, until another one plays here.</summary>
public sealed class SlotsHabits
{
    readonly Dictionary<SlotsTheme, SlotsStake> stakes = [];

    /// <summary>He has seen the chests, and need not be shown them again.</summary>
    public bool KnowsOfFreeCoins { get; set; }

    /// <summary>What he has played for last in a venue. He comes back to it, also after a broken line.</summary>
    public SlotsStake? FindStake(SlotsTheme theme) => stakes.TryGetValue(theme, out var stake) ? stake : null;

    public void Forget()
    {
        stakes.Clear();
        KnowsOfFreeCoins = false;
    }

    public void Keep(SlotsTheme theme, SlotsStake stake) => stakes[theme] = stake;
}
