/*
 * Carries nothing but a challenge's id, under "a", which is empty rather than null until set.
 */
using Zorvanta.Protocol;

namespace Zorvanta.Contract.Chat;

/// <summary>The body of <see cref="ExtensionRequestTypes.CHALLENGE_CONFIRM_RESPONSE"/>.</summary>
public sealed class ChallengeConfirmedResponse
{
    [SfsConvert("a")] public string ChallengeId { get; set; } = "";
}
