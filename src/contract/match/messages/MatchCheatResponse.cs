using Zorvanta.Protocol;

namespace Zorvanta.Contract.Match;

/// <summary>The body of <see cref="ExtensionRequestTypes.MATCH_CHEAT_RESPONSE"/>.</summary>
public sealed class MatchCheatResponse
{
    [SfsConvert("a")] public string MatchId { get; set; } = "";
    [SfsConvert("b")] public string PlayerData { get; set; } = "";
}
