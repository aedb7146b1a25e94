using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Match;

/// <summary>
/// The state of the match: the name of the last turn or step that began. Only those change it; everybody else looks.
/// </summary>
public sealed class StateMachine
{
    readonly Dictionary<Type, Signal> entered = [];
    string? currentState = "";

    /// <summary>The match is finished: what was still to come doesn't come any more.</summary>
    public bool IsMatchOver => IsCurrentState(GameFlowEvents.GAME_COMUNICATE_FINISH_MATCH);

    public void ChangeState(string? state) => currentState = state;

    /// <summary>A turn or step has begun.</summary>
    public Signal Entered<TCommand>() where TCommand : Command
    {
        if (!entered.TryGetValue(typeof(TCommand), out var signal)) entered[typeof(TCommand)] = signal = new();
        return signal;
    }

    public void ResetState() => currentState = "";

    public string? GetCurrentState() => currentState;

    public bool IsCurrentState(string? stateName) => stateName != null && stateName == currentState;
}
