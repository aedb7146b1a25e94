/*
 * Pairs a challenge's id with a reason; the setter accepts any string, not only the constants of
 * ChallengeRejectType.
 */
using Zorvanta.Protocol;

namespace Zorvanta.Contract.Chat;

/// <summary>The body of <see cref="ExtensionRequestTypes.CHALLENGE_REJECTED_RESPONSE"/>.</summary>
public sealed class ChallengeRejectedResponse
{
    [SfsConvert("a")] public string ChallengeId { get; set; } = "";
    [SfsConvert("b")] public string Reason { get; set; } = "";
}
