/*
 * Shows the row of balls only in 9-ball and redraws it at each shot turn, collision step and fault
 * turn; in other games it hides the view and subscribes to nothing.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Physics;

namespace Zorvanta.Game.Billiards;

public sealed class BallPreview9BallMediator(BallPreview9BallView view, IPoolIdentifier poolIdentifier) : Mediator
{
    public override void OnRegister()
    {
        view.Object.IsActive = poolIdentifier.Is9Ball;
        if (!poolIdentifier.Is9Ball) return;
        view.ShowAll();
        Listen(GameEvents.GAME_STATE_SHOT_TURN, view.RenderBalls);
        Listen(GameEvents.STEP_COLLISIONS, view.RenderBalls);
        // A foul break brings them all back.
        Listen(GameEvents.GAME_STATE_FAULT_TURN, view.RenderBalls);
    }
}
