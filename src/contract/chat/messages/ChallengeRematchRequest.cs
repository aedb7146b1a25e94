/*
 * Extends the challenge request with a match id, whose key "g" must differ from those in
 * ChallengeMessage.
 */
using Zorvanta.Protocol;

namespace Zorvanta.Contract.Chat;

/// <summary>The body of <see cref="ExtensionRequestTypes.CHALLENGE_REMATCH_REQUEST"/>.</summary>
public sealed class ChallengeRematchRequest : ChallengePlayerRequest
{
    [SfsConvert("g")] public string MatchId { get; set; } = "";
}
