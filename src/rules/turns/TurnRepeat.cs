namespace Zorvanta.Rules;

/// <summary>The same player shoots again.</summary>
public sealed class TurnRepeat : ITurnRulesResult;
