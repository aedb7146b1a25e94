namespace Zorvanta.Game.Billiards;

/// <summary>The balls are racked again for the same player.</summary>
public sealed class TurnRestart : ITurnRulesResult;
