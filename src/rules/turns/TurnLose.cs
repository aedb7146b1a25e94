namespace Zorvanta.Rules;

/// <summary>The player who shot loses the match.</summary>
public sealed class TurnLose(string? reason = null) : ITurnRulesResult
{
    public const string BLACK_BALL_TOO_EARLY = "BLACK_BALL_TOO_EARLY";

    /// <summary>The key of the text that tells what was wrong with the last shot; none when he simply has less.</summary>
    public string? Reason { get; } = reason;
}
