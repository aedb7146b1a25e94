namespace Zorvanta.Rules;

/// <summary>The player who shot wins the match.</summary>
/// <param name="isOutOfReach">The opponent has turns left, but can't catch up in them.</param>
public sealed class TurnWin(bool isOutOfReach = false) : ITurnRulesResult
{
    public bool IsOutOfReach => isOutOfReach;
}
