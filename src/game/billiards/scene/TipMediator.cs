/*
 * Turns game events into calls on the tip's view and into learned lessons. A human's turn starts a
 * timer that shows the tip, and the start of the physics clears that timer and marks the tip as
 * learned.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;

namespace Zorvanta.Game.Billiards;

public sealed class TipMediator(TipView view, TurnManager turnManager, Lesson lesson, MyTimer timer) : Mediator
{
    /// <summary>Shots that are caught up with after a lost connection need no tip.</summary>
    const int Delay = 250;

    int appearance;

    public override void OnRegister()
    {
        Listen(GameEvents.GAME_STATE_SHOT_TURN, () =>
        {
            if (turnManager.IsHumanTurn) appearance = timer.SetTimeout(view.Show, Delay);
        });
        Listen(GameEvents.GAME_STATE_STARTING_PHYSICS, () =>
        {
            // Comes first, so that a shot within the delay of 250 doesn't let the tip appear while
            // the balls roll.
            timer.ClearTimeout(appearance);
            view.Learn();
        });
        // The clock's shot teaches nothing.
        Listen(GameFlowEvents.GAME_TURN_TIME_OUT, view.Hide);
        Listen(GameFlowEvents.GAME_COMUNICATE_FINISH_MATCH, view.Hide);
        Listen(GameEvents.SHOW_SPIN_SELECTOR, () => lesson.Learn(Lesson.Spin));
        Listen(GameEvents.GAME_HAND_BALL_DRAGGING_START, () =>
        {
            if (turnManager.IsHumanTurn) lesson.Learn(Lesson.BallInHand);
        });
    }
}
