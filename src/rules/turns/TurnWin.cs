namespace Zorvanta.Rules;

/// <summary>The player who shot wins the match.</summary>
public sealed class TurnWin : ITurnRulesResult;
