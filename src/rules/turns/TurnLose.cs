namespace Zorvanta.Rules;

/// <summary>The player who shot loses the match.</summary>
public sealed class TurnLose : ITurnRulesResult;
