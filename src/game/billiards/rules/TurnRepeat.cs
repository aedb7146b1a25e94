namespace Zorvanta.Game.Billiards;

/// <summary>The same player shoots again.</summary>
public sealed class TurnRepeat : ITurnRulesResult;
