namespace Zorvanta.Rules;

/// <summary>The player who shot wins the match.</summary>
/// <param name="isOutOfReach">
/// Whether the match ended early, because the opponent can't catch up in their remaining turns.
/// </param>
public sealed class TurnWin(bool isOutOfReach = false) : ITurnRulesResult
{
    public bool IsOutOfReach => isOutOfReach;
}
