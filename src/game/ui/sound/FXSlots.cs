namespace Zorvanta.Game.Ui;

/// <summary>The names of the sounds that only the venues have.</summary>
static class FXSlots
{
    public const string SELECT_VENUE = "slots-home-select-venue";
    public const string SPIN_BUTTON = "spin-button-press";
    public const string BONUS_ICON = "Slots_BonusIcon";
    public const string JACKPOT = "Slots_Jackpot";

    /// <summary>A level of the venue's bonus is full: low, medium, high.</summary>
    public static readonly string[] BonusLevels = ["Slots_Bonus_Low", "Slots_Bonus_Medium", "Slots_Bonus_High"];
}
