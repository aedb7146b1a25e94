namespace Zorvanta.Game.Billiards;

/// <summary>The player who shot wins the match.</summary>
public sealed class TurnWin : ITurnRulesResult;
