namespace Zorvanta.Contract.Chat;

/// <summary>The body of <see cref="ExtensionRequestTypes.CHALLENGE_PLAYER_RESPONSE"/>.</summary>
public sealed class ChallengePlayerResponse : ChallengeMessage;
