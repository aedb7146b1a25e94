/*
 * Connects core events to handlers of the view when the mediator is registered. Opposite events,
 * such as adding and removing friends, share one handler, so both directions take the same path.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Profiles;

public sealed class UsersOnlineMediator(UsersOnlineView view) : Mediator
{
    public override void OnRegister()
    {
        Listen(CoreEvents.SESSION_PLAYER_SAVED, view.UpdateMe);
        Listen(CoreEvents.SESSION_PLAYER_CHANGED, view.UpdateMe);
        Listen(CoreEvents.REQUEST_ADD_FRIENDS, view.UpdateFriends);
        Listen(CoreEvents.REQUEST_REMOVE_FRIENDS, view.UpdateFriends);
        Listen(CoreEvents.REQUEST_BLOCK_PLAYER, view.UpdateBlocked);
        Listen(CoreEvents.REQUEST_UNBLOCK_PLAYER, view.UpdateBlocked);
    }
}
