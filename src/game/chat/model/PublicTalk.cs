using Zorvanta.Contract.Chat;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Chat;

/// <summary>The public chat, in which VIPs write to all players of the zone.</summary>
public sealed class PublicTalk(ChatContainer chats, ISession session, ISmartfoxServerMediator server, WritingPace pace)
{
    /// <returns>Whether the message was sent.</returns>
    public bool Send(string text)
    {
        if (session.Player is not { } me || !me.IsVip() || !pace.TryTake()) return false;
        server.RequestChatPublicMessage(new() { MessageText = text });
        Take(me.Username, text, isMine: true);
        return true;
    }

    public void Receive(string sender, string text) => Take(sender, text, isMine: false);

    void Take(string sender, string text, bool isMine) =>
        chats.PushMessage(chats.PublicChat, new(ChatTypes.PUBLIC, text, sender, isMine));
}
