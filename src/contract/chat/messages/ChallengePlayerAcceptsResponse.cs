/*
 * Adds a user id to the full challenge, under "h", a key that ChallengeMessage leaves free.
 */
using Zorvanta.Protocol;

namespace Zorvanta.Contract.Chat;

/// <summary>The body of <see cref="ExtensionRequestTypes.CHALLENGE_PLAYER_ACCEPTS_RESPONSE"/>.</summary>
public sealed class ChallengePlayerAcceptsResponse : ChallengeMessage
{
    [SfsConvert("h")] public string UserId { get; set; } = "";
}
