using Zorvanta.Contract.Match;
using Zorvanta.Game.Match;
using Zorvanta.Rules;

namespace Zorvanta.Game.Billiards;

/// <summary>Shows how another player, or the computer, turns the cue and moves the cue ball in hand.</summary>
public sealed class OptionalActionHandle(StateMachine stateMachine, PoolBoardManager boardManager, ITableScene scene)
    : IOptionalActionHandle
{
    public void Handle(ActionBase action)
    {
        if (!stateMachine.Is<ShotCommand>()) return;
        switch (action)
        {
            case AimAction aim when double.IsFinite(aim.degAngle):
                scene.Stick.Show();
                scene.Stick.MoveToCue();
                scene.Stick.AnimateToAngle(aim.degAngle);
                break;
            case HandBallAction hand when boardManager.MayPlayFrom(new(hand.x, hand.y)):
                scene.BallOnHand.AnimateToCue(hand.x, hand.y);
                break;
        }
    }
}
