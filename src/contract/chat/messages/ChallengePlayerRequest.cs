namespace Zorvanta.Contract.Chat;

/// <summary>The body of <see cref="ExtensionRequestTypes.CHALLENGE_PLAYER_REQUEST"/>.</summary>
public class ChallengePlayerRequest : ChallengeMessage;
