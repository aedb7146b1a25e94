/*
 * Connects core events to the profile view on registration. The four friend and block events lead
 * to one handler without a player, while the three events about a player's data hand that player
 * to another.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Profiles;

public sealed class UserProfileMediator(UserProfileView view) : Mediator
{
    public override void OnRegister()
    {
        foreach (string change in (string[])[
            CoreEvents.REQUEST_ADD_FRIENDS, CoreEvents.REQUEST_REMOVE_FRIENDS, CoreEvents.REQUEST_BLOCK_PLAYER,
            CoreEvents.REQUEST_UNBLOCK_PLAYER])
        {
            Listen(change, view.UpdateRelationships);
        }
        Listen<Player>(CoreEvents.PLAYER_INFO_UPDATED, view.UpdatePlayerInfo);
        Listen<Player>(CoreEvents.SESSION_PLAYER_CHANGED, view.UpdatePlayerInfo);
        Listen<Player>(CoreEvents.SESSION_PLAYER_SAVED, view.UpdatePlayerInfo);
    }
}
