using Zorvanta.Protocol;

namespace Zorvanta.Contract.Slots;

/// <summary>
/// The answer to <see cref="ExtensionRequestTypes.BET_ON_SUPERSLOTS_REQUEST"/>. What the player has is told as after the spin.
/// </summary>
public sealed class SlotSpinResponse : SlotsUserVenueBonus
{
    [SfsConvert("bpl")] public int BetPerLine { get; set; }
    [SfsConvert("l")] public int Lines { get; set; }

    /// <summary>In coins, all prizes of the spin together.</summary>
    [SfsConvert("bp")] public int Prize { get; set; }

    /// <summary>Of 20.</summary>
    [SfsConvert("b")] public int Bonus { get; set; }

    [SfsConvert("m")] public float BonusMultiplier { get; set; }
    [SfsConvert("j")] public float Jackpot { get; set; }

    /// <summary>The points of the slot machines.</summary>
    [SfsConvert("sc")] public long Score { get; set; }

    [SfsConvert("f")] public int FreeCoins { get; set; }

    /// <summary>A <see cref="SlotsSpinResultPrize"/> each, as JSON. With the jackpot there is no other.</summary>
    [SfsConvert("dp")] public List<string> Prizes { get; set; } = [];

    /// <summary>The names of 15 <see cref="SlotsSymbol"/>: reel after reel, each from the top row down.</summary>
    [SfsConvert("r")] public List<string> Symbols { get; set; } = [];
}
