using Zorvanta.Protocol;

namespace Zorvanta.Contract.Slots;

/// <summary>The answer to <see cref="ExtensionRequestTypes.EXCHANGE_SUPERSLOTS_BONUS_REQUEST"/>.</summary>
public sealed class SlotBonusResponse
{
    /// <summary>The coins of the card that the player turned.</summary>
    [SfsConvert("a")] public int Prize { get; set; }

    /// <summary>Those of all twelve cards, each another amount.</summary>
    [SfsConvert("b")] public List<int> AllPrizes { get; set; } = [];
}
