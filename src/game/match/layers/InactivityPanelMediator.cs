/*
 * Shows the inactivity panel when the player is reported inactive, and hides it when they are
 * active again, the match finishes or the scene is left.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Match;

public sealed class InactivityPanelMediator(InactivityPanelView view) : Mediator
{
    public override void OnRegister()
    {
        view.Hide();
        Listen(GameFlowEvents.GAME_PLAYER_INACTIVITY, view.Show);
        Listen(GameFlowEvents.GAME_PLAYER_ACTIVE_AGAIN, view.Hide);
        Listen(GameFlowEvents.GAME_COMUNICATE_FINISH_MATCH, view.Hide);
        Listen(CoreEvents.EXIT_SCENE, view.Hide);
    }
}
