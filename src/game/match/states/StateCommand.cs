using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Match;

/// <summary>A step of the match that needs no action: it makes its event's name the state, then runs.</summary>
public abstract class StateCommand : Command
{
    [Inject] public StateMachine StateMachine { get; set; } = null!;

    public sealed override void Execute()
    {
        if (StateMachine.IsMatchOver) return;
        StateMachine.ChangeState(EventName);
        Run();
    }

    protected abstract void Run();
}
