using Zorvanta.Contract.Chat;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Match;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Social;

namespace Zorvanta.Game.Chat;

/// <summary>What is said over the table: phrases, and among friends whatever was typed.</summary>
public sealed class MatchTalk(
    ChatContainer chats, MatchManager matchManager, ISession session, ISmartfoxServerMediator server,
    RelationshipProvider relationships, WritingPace pace)
{
    string matchId = "";

    /// <summary>Somebody at the table says something.</summary>
    public Signal<ChatMessage> Received { get; } = new();

    /// <summary><see cref="AreAllPlayerFriends"/> is another.</summary>
    public Signal FriendsChanged { get; } = new();

    /// <summary>Everybody at the table has everybody else as a friend: they may write what they like.</summary>
    public bool AreAllPlayerFriends { get; private set; }

    /// <param name="text">A phrase by its name, or among friends whatever was typed.</param>
    /// <returns>Whether it was said.</returns>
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

    /// <summary>The player sits at a table. One that he comes back to still knows what was said.</summary>
    public void Begin(AbstractMatch match)
    {
        if (match.Id == matchId && matchId.Length > 0) return;
        matchId = match.Id;
        AreAllPlayerFriends = false;
        chats.ResetMessages(chats.MatchChat);
    }

    /// <summary>Friendships change during a match too.</summary>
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
