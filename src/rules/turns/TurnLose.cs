namespace Zorvanta.Rules;

/// <summary>The player who shot loses the match.</summary>
/// <param name="isOutOfReach">The player has turns left, but can't catch up in them.</param>
public sealed class TurnLose(string? reason = null, bool isOutOfReach = false) : ITurnRulesResult
{
    public const string BLACK_BALL_TOO_EARLY = "BLACK_BALL_TOO_EARLY";

    /// <summary>The key of the text that tells what was wrong with the last shot; none when the player simply has less.</summary>
    public string? Reason { get; } = reason;

    public bool IsOutOfReach => isOutOfReach;
}
