using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;

namespace Zorvanta.Game.Chat;

public sealed class ChatWidgetMediator(ChatWidgetView view) : Mediator
{
    public override void OnRegister()
    {
        Listen(ChatEvent.ACTIVATE_CHAT, view.Activate);
        Listen(ChatEvent.TOGGLE_CHAT, view.ShowOrHide);
        Listen<Conversation>(ChatEvent.CHAT_START_PRIVATE, view.StartPrivateChat);
        Listen(CoreEvents.ON_CONNECTION_LOST, view.Deactivate);
        Listen(CoreEvents.LOGOUT, view.Deactivate);
        // It would hide half of the table, or of what the panel asks.
        Listen<AbstractMatch>(CoreEvents.MATCH_CREATED_FROM_ROOM, _ => StepAside());
        Listen(CoreEvents.PANEL_OPENED, StepAside);
        foreach (string change in (string[])
        [
            ChatEvent.CHAT_CHANGE, ChatEvent.CHAT_CONTAINER_CHANGE, CoreEvents.SESSION_PLAYER_SAVED, CoreEvents.EXIT_SCENE,
            CoreEvents.REQUEST_ADD_FRIENDS, CoreEvents.REQUEST_REMOVE_FRIENDS, CoreEvents.REQUEST_BLOCK_PLAYER,
            CoreEvents.REQUEST_UNBLOCK_PLAYER, CoreEvents.ON_USER_DISCONNECT_ROOM,
        ])
        {
            Listen(change, view.Renew);
        }
    }

    void StepAside()
    {
        if (view.IsOpen) view.Hide();
    }
}
