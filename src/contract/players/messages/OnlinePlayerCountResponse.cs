using Zorvanta.Protocol;

namespace Zorvanta.Contract.Players;

/// <summary>The body of <see cref="ExtensionRequestTypes.ONLINE_PLAYER_COUNT_RESPONSE"/>.</summary>
public sealed class OnlinePlayerCountResponse
{
    [SfsConvert("C")] public int Count { get; set; }
}
