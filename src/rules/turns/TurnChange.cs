namespace Zorvanta.Rules;

/// <summary>The other player is next.</summary>
public sealed class TurnChange : ITurnRulesResult;
