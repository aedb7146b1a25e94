namespace Zorvanta.Game.Match;

/// <summary>The state of the match, for those who only look.</summary>
public interface IStateMachine
{
    string? GetCurrentState();

    bool IsCurrentState(string? stateName);
}
