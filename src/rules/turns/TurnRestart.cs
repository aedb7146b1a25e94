namespace Zorvanta.Rules;

/// <summary>The balls are racked again for the same player.</summary>
public sealed class TurnRestart : ITurnRulesResult;
