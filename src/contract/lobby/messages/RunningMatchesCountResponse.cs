using Zorvanta.Protocol;

namespace Zorvanta.Contract.Lobby;

/// <summary>The body of <see cref="ExtensionRequestTypes.RUNNING_MATCHES_COUNT_RESPONSE"/>.</summary>
public sealed class RunningMatchesCountResponse
{
    [SfsConvert("C")] public int Count { get; set; }
}
