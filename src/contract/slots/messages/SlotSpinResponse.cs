using Zorvanta.Protocol;

namespace Zorvanta.Contract.Slots;

/// <summary>
/// The answer to <see cref="ExtensionRequestTypes.BET_ON_SUPERSLOTS_REQUEST"/>. The player's values are those after the spin.
/// </summary>
public sealed class SlotSpinResponse : SlotsUserVenueBonus
{
    [SfsConvert("bpl")] public int BetPerLine { get; set; }
    [SfsConvert("l")] public int Lines { get; set; }

    /// <summary>The sum of all prizes, in coins.</summary>
    [SfsConvert("bp")] public int Prize { get; set; }

    /// <summary>How many of the 20 bonus symbols the player has collected.</summary>
    [SfsConvert("b")] public int Bonus { get; set; }

    [SfsConvert("m")] public float BonusMultiplier { get; set; }
    [SfsConvert("j")] public float Jackpot { get; set; }

    /// <summary>The player's points at the slot machines.</summary>
    [SfsConvert("sc")] public long Score { get; set; }

    [SfsConvert("f")] public int FreeCoins { get; set; }

    /// <summary>Each is a <see cref="SlotsSpinResultPrize"/> as JSON. A jackpot is always the only prize.</summary>
    [SfsConvert("dp")] public List<string> Prizes { get; set; } = [];

    /// <summary>The names of 15 <see cref="SlotsSymbol"/>s: reel by reel, each from top to bottom.</summary>
    [SfsConvert("r")] public List<string> Symbols { get; set; } = [];
}
