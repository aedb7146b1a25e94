using Zorvanta.Contract.Chat;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Match;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Social;

namespace Zorvanta.Game.Chat;

/// <summary>The chat of a match. Players send phrases. If all of them are friends, they can also type.</summary>
public sealed class MatchTalk(
    ChatContainer chats, MatchManager matchManager, ISession session, ISmartfoxServerMediator server,
    RelationshipProvider relationships, WritingPace pace)
{
    string matchId = "";

    /// <summary>Sent for each message of the match, including the player's own.</summary>
    public Signal<ChatMessage> Received { get; } = new();

    /// <summary>Sent when <see cref="AreAllPlayerFriends"/> changes.</summary>
    public Signal FriendsChanged { get; } = new();

    /// <summary>Whether all players of the match have each other as friends. Only then can they type messages.</summary>
    public bool AreAllPlayerFriends { get; private set; }

    /// <param name="text">The name of a phrase, or among friends any text.</param>
    /// <returns>Whether the message was sent.</returns>
    public bool Send(string text)
    {
        if (matchManager.Match is not { } match || !match.IsOnline() || !match.IsActive()
            || match.SeatOf(session.Player) is not { } mine || !pace.TryTake())
        {
            return false;
        }
        server.RequestChatMatchMessage(new()
        {
            PlayerNames = [.. match.Players.Where(seat => seat != mine).Select(seat => seat.Username)],
            MessageText = text,
        });
        Receive(mine, text);
        return true;
    }

    public void Receive(ChatMatchResponse line)
    {
        if (matchManager.Match?.Players.Find(seat => seat.Username == line.SenderName) is { } seat)
            Receive(seat, line.MessageText);
    }

    public void Receive(GamePlayer seat, string text)
    {
        var message = new ChatMessage(ChatTypes.MATCH, text, seat.Username, seat.IsHuman()) { Seat = seat };
        chats.PushMessage(chats.MatchChat, message);
        Received.Send(message);
    }

    /// <summary>Clears the chat for a new match. If the player returns to the same match, the messages stay.</summary>
    public void Begin(AbstractMatch match)
    {
        if (match.Id == matchId && matchId.Length > 0) return;
        matchId = match.Id;
        AreAllPlayerFriends = false;
        chats.ResetMessages(chats.MatchChat);
    }

    /// <summary>Requests again whether all players are friends, because that can change during a match.</summary>
    public void RefreshFriends()
    {
        if (matchManager.Match is { } match && match.IsOnline() && match.Players.TrueForAll(player => player.UserId.Length > 0))
        {
            relationships.AreAllPlayerFriends(match.Players, areFriends =>
            {
                if (areFriends == AreAllPlayerFriends) return;
                AreAllPlayerFriends = areFriends;
                FriendsChanged.Send();
            });
        }
    }
}
