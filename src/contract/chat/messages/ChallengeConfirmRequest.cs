using Zorvanta.Protocol;

namespace Zorvanta.Contract.Chat;

/// <summary>The body of <see cref="ExtensionRequestTypes.CHALLENGE_CONFIRM_REQUEST"/>.</summary>
public sealed class ChallengeConfirmRequest
{
    [SfsConvert("a")] public string Id { get; set; } = "";
}
