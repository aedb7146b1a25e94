/*
 * Shows a player's remaining balls only in 8-ball, beginning with empty places and redrawing them
 * at each shot turn.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Physics;

namespace Zorvanta.Game.Billiards;

public sealed class BallPreviewMediator(BallPreviewView view, IPoolIdentifier poolIdentifier) : Mediator
{
    public override void OnRegister()
    {
        view.Object.IsActive = poolIdentifier.Is8Ball;
        if (!poolIdentifier.Is8Ball) return;
        view.Clear();
        Listen(GameEvents.GAME_STATE_SHOT_TURN, view.RenderBalls);
    }
}
