namespace Zorvanta.Game.Ui;

/// <summary>The names of the sounds that only slot venues use.</summary>
static class FXSlots
{
    public const string SELECT_VENUE = "slots-home-select-venue";
    public const string SPIN_BUTTON = "spin-button-press";
    public const string BONUS_ICON = "Slots_BonusIcon";
    public const string JACKPOT = "Slots_Jackpot";

    /// <summary>The sounds for a complete level of the venue's bonus: low, medium and high.</summary>
    public static readonly string[] BonusLevels = ["Slots_Bonus_Low", "Slots_Bonus_Medium", "Slots_Bonus_High"];
}
