namespace Zorvanta.Rules;

/// <summary>The match ends without a winner.</summary>
public sealed class TurnDraw : ITurnRulesResult;
