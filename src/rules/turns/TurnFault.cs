namespace Zorvanta.Rules;

/// <summary>The other player is next, with the cue ball in hand.</summary>
public sealed class TurnFault(string reason) : ITurnRulesResult
{
    public const string DONT_TOUCH_ANY_BALL = "DONT_TOUCH_ANY_BALL";
    public const string CUE_BALL_POCKETED = "CUE_BALL_POCKETED";
    public const string INVALID_BREAK_SHOT = "INVALID_BREAK_SHOT";
    public const string INVALID_REGULAR_SHOT = "INVALID_REGULAR_SHOT";
    public const string HIT_INVALID_BALL = "HIT_INVALID_BALL";
    public const string INVALID_LOWER_BALL_SHOT = "INVALID_LOWER_BALL_SHOT";

    /// <summary>The key of the text that explains the fault to the players.</summary>
    public string Reason { get; } = reason;
}
