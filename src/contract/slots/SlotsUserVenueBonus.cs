using Zorvanta.Protocol;

namespace Zorvanta.Contract.Slots;

/// <summary>
/// What a player has collected of a venue's three bonus symbols. Each symbol adds to the prize of its level, and the tenth pays
/// it.
/// </summary>
public class SlotsUserVenueBonus
{
    public const int MAX_BONUS = 10;

    [SfsConvert("vblB")] public int LowBonus { get; set; }
    [SfsConvert("vblP")] public int LowBonusPrize { get; set; }
    [SfsConvert("vbmB")] public int MediumBonus { get; set; }
    [SfsConvert("vbmP")] public int MediumBonusPrize { get; set; }
    [SfsConvert("vbhB")] public int HighBonus { get; set; }
    [SfsConvert("vbhP")] public int HighBonusPrize { get; set; }
}
