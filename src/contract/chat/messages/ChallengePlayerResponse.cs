using Zorvanta.Protocol;

namespace Zorvanta.Contract.Chat;

/// <summary>The body of <see cref="ExtensionRequestTypes.CHALLENGE_PLAYER_RESPONSE"/>.</summary>
public sealed class ChallengePlayerResponse : ChallengeMessage
{
    /// <summary>The game kind that they would play; the invitee may be at another one.</summary>
    [SfsConvert("z")] public string Zone { get; set; } = "";
}
