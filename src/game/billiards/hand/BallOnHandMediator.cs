/*
 * Initialises the view, offers the ball in hand at a break or shot turn, and hides it when the
 * human's time runs out or the physics starts.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Match;

namespace Zorvanta.Game.Billiards;

public sealed class BallOnHandMediator(BallOnHandView view, PoolBoardManager boardManager, TurnManager turnManager) : Mediator
{
    public override void OnRegister()
    {
        view.Init();
        Listen(GameEvents.GAME_BREAK_TURN, ShowInHand);
        Listen(GameEvents.GAME_STATE_SHOT_TURN, ShowInHand);
        Listen(GameFlowEvents.GAME_TURN_TIME_OUT, () =>
        {
            if (turnManager.IsHumanTurn) view.Hide();
        });
        Listen(GameEvents.GAME_STATE_STARTING_PHYSICS, view.Hide);
    }

    void ShowInHand()
    {
        // Goes on only if the human is at turn and the shot is a break or follows a fault.
        if (!boardManager.IsFaultShot && !boardManager.IsBreakShot || !turnManager.IsHumanTurn) return;
        view.Show();
        view.MoveToCue();
    }
}
