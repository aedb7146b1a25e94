namespace Zorvanta.Game.Match;

public sealed class StateMachine(IStateChanger stateChanger) : IStateMachine
{
    public string? GetCurrentState() => stateChanger.GetCurrentState();

    public bool IsCurrentState(string? stateName) => stateName != null && stateName == GetCurrentState();
}
