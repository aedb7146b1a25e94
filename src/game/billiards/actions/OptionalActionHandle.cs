using Zorvanta.Contract.Match;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Match;
using Zorvanta.Rules;

namespace Zorvanta.Game.Billiards;

/// <summary>Shows how another player turns the cue and moves the ball that he has in hand.</summary>
public sealed class OptionalActionHandle(Dispatcher dispatcher, StateMachine stateMachine, PoolBoardManager boardManager)
    : IOptionalActionHandle
{
    public void Handle(ActionBase action)
    {
        if (!stateMachine.IsCurrentState(GameEvents.GAME_STATE_SHOT_TURN)) return;
        switch (action)
        {
            case AimAction aim when double.IsFinite(aim.degAngle):
                dispatcher.Dispatch(GameEvents.SIMULATE_AIM, aim);
                break;
            case HandBallAction hand when boardManager.MayPlayFrom(new(hand.x, hand.y)):
                dispatcher.Dispatch(GameEvents.SIMULATE_HAND_BALL, hand);
                break;
        }
    }
}
