/*
 * Redraws the coins of its view when the session's player is saved or changed.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Economy;

public sealed class PlayerCoinsMediator(PlayerCoinsView view) : Mediator
{
    public override void OnRegister()
    {
        Listen(CoreEvents.SESSION_PLAYER_SAVED, view.Render);
        Listen(CoreEvents.SESSION_PLAYER_CHANGED, view.Render);
    }
}
