using Zorvanta.Protocol;

namespace Zorvanta.Contract.Chat;

/// <summary>The body of <see cref="ExtensionRequestTypes.CHALLENGE_REJECTED_REQUEST"/>.</summary>
public sealed class ChallengeRejectRequest
{
    [SfsConvert("a")] public string Id { get; set; } = "";
}
