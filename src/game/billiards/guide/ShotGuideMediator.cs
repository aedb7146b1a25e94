/*
 * Initialises the shot guide on registration, then hides it while the hand ball is dragged and
 * shows it afterwards.
 */
using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Billiards;

public sealed class ShotGuideMediator(ShotGuideView view) : Mediator
{
    public override void OnRegister()
    {
        view.Init();
        Listen(GameEvents.GAME_HAND_BALL_DRAGGING_START, view.Hide);
        Listen(GameEvents.GAME_HAND_BALL_DRAGGING_STOP, view.Show);
    }
}
