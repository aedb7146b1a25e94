using Zorvanta.Contract.Match;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Match;
using Zorvanta.Rules;

namespace Zorvanta.Game.Billiards;

/// <summary>Shows how another player turns the cue and moves the ball that he has in hand.</summary>
public sealed class OptionalActionHandle(Dispatcher dispatcher, StateMachine stateMachine) : IOptionalActionHandle
{
    public void Handle(ActionBase action)
    {
        if (!stateMachine.IsCurrentState(GameEvents.GAME_STATE_SHOT_TURN)) return;
        if (action is AimAction) dispatcher.Dispatch(GameEvents.SIMULATE_AIM, action);
        else if (action is HandBallAction) dispatcher.Dispatch(GameEvents.SIMULATE_HAND_BALL, action);
    }
}
