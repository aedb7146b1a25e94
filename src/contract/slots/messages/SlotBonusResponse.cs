using Zorvanta.Protocol;

namespace Zorvanta.Contract.Slots;

/// <summary>The answer to <see cref="ExtensionRequestTypes.EXCHANGE_SUPERSLOTS_BONUS_REQUEST"/>.</summary>
public sealed class SlotBonusResponse
{
    /// <summary>The coins on the card that the player turned.</summary>
    [SfsConvert("a")] public int Prize { get; set; }

    /// <summary>The coins on all twelve cards. No two are equal.</summary>
    [SfsConvert("b")] public List<int> AllPrizes { get; set; } = [];
}
