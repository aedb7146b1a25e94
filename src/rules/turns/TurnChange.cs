namespace Zorvanta.Rules;

/// <summary>The other player is next.</summary>
/// <param name="isLastTurn">Whether it is the next player's last turn, in which they have to catch up.</param>
public sealed class TurnChange(bool isLastTurn = false) : ITurnRulesResult
{
    public bool IsLastTurn => isLastTurn;
}
