using Zorvanta.Protocol;

namespace Zorvanta.Contract.Slots;

/// <summary>The answer to <see cref="ExtensionRequestTypes.GET_FREE_COINS_SUPERSLOTS_REQUEST"/>.</summary>
public sealed class SlotFreeCoinsResponse
{
    /// <summary>The free coins that the player has now.</summary>
    [SfsConvert("a")] public int FreeCoins { get; set; }
}
