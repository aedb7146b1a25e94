namespace Zorvanta.Game.Billiards;

/// <summary>What a finished shot means for the match.</summary>
public interface ITurnRulesResult
{
    string Reason { get; }
}
