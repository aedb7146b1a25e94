namespace Zorvanta.Rules;

/// <summary>The other player is next.</summary>
/// <param name="isLastTurn">It is his last one: he has to catch up in it.</param>
public sealed class TurnChange(bool isLastTurn = false) : ITurnRulesResult
{
    public bool IsLastTurn => isLastTurn;
}
