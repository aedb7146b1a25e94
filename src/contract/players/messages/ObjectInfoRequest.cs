using Zorvanta.Protocol;

namespace Zorvanta.Contract.Players;

/// <summary>
/// The body of <see cref="ExtensionRequestTypes.MATCHES_INFO_REQUEST"/>,
/// <see cref="ExtensionRequestTypes.PLAYERS_INFO_REQUEST"/>,
/// <see cref="ExtensionRequestTypes.PLAYERS_INFO_BY_USERNAME_REQUEST"/>.
/// </summary>
public sealed class ObjectInfoRequest
{
    /// <summary>The server disconnects clients that ask for more. The game divides longer lists into several requests.</summary>
    public const int MostIds = 50;

    [SfsConvert("i")] public List<string> Ids { get; set; } = [];
}
