namespace Zorvanta.Game.Match;

public sealed class StateChanger : IStateChanger
{
    string? currentState = "";

    public void ChangeState(string? state) => currentState = state;

    public void ResetState() => currentState = "";

    public string? GetCurrentState() => currentState;
}
