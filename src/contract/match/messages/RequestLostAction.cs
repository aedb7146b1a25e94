using Zorvanta.Protocol;

namespace Zorvanta.Contract.Match;

/// <summary>The body of <see cref="ExtensionRequestTypes.GAME_REQUEST_LOST_ACTIONS"/>.</summary>
public sealed class RequestLostAction
{
    [SfsConvert("l")] public int LastBufferActionId { get; set; }
}
