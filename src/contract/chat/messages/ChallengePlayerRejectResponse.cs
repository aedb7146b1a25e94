using Zorvanta.Protocol;

namespace Zorvanta.Contract.Chat;

/// <summary>The body of <see cref="ExtensionRequestTypes.CHALLENGE_PLAYER_REJECT_RESPONSE"/>.</summary>
public sealed class ChallengePlayerRejectResponse
{
    [SfsConvert("a")] public string ChallengeId { get; set; } = "";

    /// <summary>The player who declined.</summary>
    [SfsConvert("b")] public string UserId { get; set; } = "";
}
