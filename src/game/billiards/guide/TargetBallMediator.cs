/*
 * Deactivates the target mark on registration and, only in 9-ball, shows it at a shot turn that
 * belongs to the human.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Match;
using Zorvanta.Physics;

namespace Zorvanta.Game.Billiards;

public sealed class TargetBallMediator(TargetBallView view, IPoolIdentifier poolIdentifier, TurnManager turnManager) : Mediator
{
    public override void OnRegister()
    {
        view.Deactivate();
        if (!poolIdentifier.Is9Ball) return;
        Listen(GameEvents.GAME_STATE_SHOT_TURN, () =>
        {
            if (turnManager.IsHumanTurn) view.Show();
        });
    }
}
