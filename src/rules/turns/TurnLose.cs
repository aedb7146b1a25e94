namespace Zorvanta.Rules;

/// <summary>The player who shot loses the match.</summary>
/// <param name="isOutOfReach">Whether the match ended early, because the player can't catch up in their remaining turns.</param>
public sealed class TurnLose(string? reason = null, bool isOutOfReach = false) : ITurnRulesResult
{
    public const string BLACK_BALL_TOO_EARLY = "BLACK_BALL_TOO_EARLY";

    /// <summary>
    /// The key of the text that explains what was wrong with the last shot; null when the player lost by score.
    /// </summary>
    public string? Reason { get; } = reason;

    public bool IsOutOfReach => isOutOfReach;
}
