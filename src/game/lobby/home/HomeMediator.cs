/*
 * Has the lobby's buttons check availability and badges again when the session's player is saved
 * or changed.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Lobby;

public sealed class HomeMediator(HomeView view) : Mediator
{
    public override void OnRegister()
    {
        Listen(CoreEvents.SESSION_PLAYER_SAVED, view.Refresh);
        Listen(CoreEvents.SESSION_PLAYER_CHANGED, view.Refresh);
    }
}
