using Zorvanta.Protocol;

namespace Zorvanta.Contract.Chat;

/// <summary>The body of <see cref="ExtensionRequestTypes.CHALLENGE_PLAYER_RESPONSE"/>.</summary>
public sealed class ChallengePlayerResponse : ChallengeMessage
{
    /// <summary>The game kind that they would play; the invitee may be at another one.</summary>
    [SfsConvert("z")] public string Zone { get; set; } = "";

    /// <summary>The reader has challenged the same player: both want it, and he goes to the other game at once.</summary>
    [SfsConvert("w")] public bool IsAgreed { get; set; }
}
