namespace Zorvanta.Game.Match;

/// <summary>Holds the state of the match: the name of the last turn or step that began.</summary>
public interface IStateChanger
{
    void ChangeState(string? state);

    void ResetState();

    string? GetCurrentState();
}
