using Zorvanta.Protocol;

namespace Zorvanta.Contract.Players;

/// <summary>
/// The body of <see cref="ExtensionRequestTypes.MATCHES_INFO_RESPONSE"/> and
/// <see cref="ExtensionRequestTypes.PLAYERS_INFO_RESPONSE"/>.
/// </summary>
public sealed class ObjectInfoResponse
{
    [SfsConvert("l")] public List<string> ObjectInfo { get; set; } = [];
}
