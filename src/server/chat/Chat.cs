using Zorvanta.Contract;
using Zorvanta.Contract.Account;
using Zorvanta.Contract.Chat;
using Zorvanta.Contract.Economy;
using Zorvanta.Protocol;
using Zorvanta.Server.Data;
using Zorvanta.Server.Players;
using Zorvanta.Server.Rooms;

namespace Zorvanta.Server.Chat;

/// <summary>The chat: between the players of a match, with a friend, and with everybody in the same zone.</summary>
sealed class Chat(GameServer server, Database database, Relationships relationships, TimeProvider time) : IFeature
{
    internal const string Tables =
        """
        CREATE TABLE waiting_lines (
            number INTEGER PRIMARY KEY, receiver INTEGER NOT NULL REFERENCES accounts ON DELETE CASCADE,
            sender INTEGER NOT NULL REFERENCES accounts ON DELETE CASCADE, text TEXT NOT NULL);
        CREATE INDEX waiting_lines_by_receiver ON waiting_lines (receiver, sender);
        """;

    /// <summary>Which players have written to somebody who hasn't added them as a friend.</summary>
    internal const string Introductions =
        """
        CREATE TABLE introductions (
            account INTEGER NOT NULL REFERENCES accounts ON DELETE CASCADE,
            other INTEGER NOT NULL REFERENCES accounts ON DELETE CASCADE, PRIMARY KEY (account, other)) WITHOUT ROWID
        """;

    /// <summary>By its id, a client recognises a message that it has already received.</summary>
    internal const string LineIds = "ALTER TABLE waiting_lines ADD COLUMN id TEXT NOT NULL DEFAULT ''";

    /// <summary>The limits of stored messages for a player: from one sender, from all friends, and from all others.</summary>
    const int MostWaitingOfOne = 50, MostWaiting = 200, MostIntroductions = 20;

    /// <summary>How many of the last private messages the server recognises when they are sent again.</summary>
    const int MostRecognised = 10_000;

    static readonly Serializer Json = new();

    readonly Dictionary<Session, ChatPace> paces = [];

    /// <summary>
    /// The ids of the last delivered private messages. A game sends them again if it lost the connection before the confirmation.
    /// </summary>
    readonly Queue<Guid> lastLines = [];

    public void Register(Requests requests)
    {
        requests.OnZone<ChatMatchRequest>(ExtensionRequestTypes.CHAT_MATCH_REQUEST, SayInMatch);
        requests.OnZone<ChatPrivateRequest>(ExtensionRequestTypes.CHAT_PRIVATE_REQUEST, SayToFriend);
        requests.OnZone<ChatPublicRequest>(ExtensionRequestTypes.CHAT_PUBLIC_REQUEST, SayToAll);
        requests.OnZone<KeepAliveRequest>(ExtensionRequestTypes.KEEP_ALIVE, ForgetRead);
    }

    public void OnLogin(Session session, LoginResult answer)
    {
        if (session.Account is not { } account) return;
        answer.ConfirmsMessages = true;
        answer.ChatMessages = database.Query(
            """
            SELECT name, text, sender, waiting_lines.id FROM waiting_lines JOIN accounts ON accounts.id = sender
            WHERE receiver = ?1 ORDER BY number
            """,
            row => Json.Serialize(new ChatMessageDto
            {
                id = row.GetString(3),
                senderName = row.GetString(0),
                senderId = $"{row.GetInt64(2)}",
                message = row.GetString(1),
                receiverNames = [account.Name],
            }), account.Id);
    }

    public void OnLogout(Session session) => paces.Remove(session);

    /// <summary>
    /// Sends a message to the others in the match. It must be a phrase that the player can use, unless all of them are friends.
    /// </summary>
    void SayInMatch(Session session, ChatMatchRequest request)
    {
        // The match may have ended while the player was typing.
        if (Read(session, request.MessageText) is not { } text || session.Room is not { } room) return;
        if (!IsPhraseOf(session.Account!.Id, text) && !AreAllFriends(room)) return;
        var others = room.Sessions.Where(other => other != session && request.PlayerNames.Contains(room.UserOf(other).Name)).ToArray();
        var line = new ChatMatchResponse
        {
            PlayerNames = [.. others.Select(other => room.UserOf(other).Name)],
            MessageText = text,
            SenderName = room.UserOf(session).Name,
        };
        foreach (var other in others)
            if (!HasBlocked(other, session)) other.Respond(ExtensionRequestTypes.CHAT_MATCH_RESPONSE, line);
    }

    void SayToFriend(Session session, ChatPrivateRequest request)
    {
        if (Read(session, request.MessageText) is not { } text) return;
        // Confirmed even if the rest fails, so that the game doesn't send the message again after each log-in.
        if (Guid.TryParse(request.MessageId, out var id)) Confirm(session, request);
        else id = Guid.NewGuid();
        if (lastLines.Contains(id)) return;
        long sender = session.Account!.Id;
        var receiver = server.Accounts.FindMeant(request.UserId, request.Username);
        bool isFriend = receiver != null && relationships.IsFriend(receiver.Id, sender);
        if (receiver == null || !isFriend && !MayIntroduce(sender, receiver.Id))
        {
            Refuse(session, request, isFull: false);
            return;
        }

        // The connection may be dead without the server knowing. So the message is stored until the receiver's client
        // confirms it.
        bool isKept = database.Execute(
            """
            INSERT INTO waiting_lines (receiver, sender, text, id) SELECT ?1, ?2, ?3, ?7
            WHERE (SELECT COUNT(*) FROM waiting_lines WHERE receiver = ?1 AND ?5 = EXISTS (
                    SELECT 1 FROM relationships WHERE account = ?1 AND other = sender AND is_friend = 1)) < ?4
                AND (SELECT COUNT(*) FROM waiting_lines WHERE receiver = ?1 AND sender = ?2) < ?6
            """, receiver.Id, sender, text, isFriend ? MostWaiting : MostIntroductions, isFriend, MostWaitingOfOne, $"{id}") > 0;
        var reader = server.FindSession(receiver.Id);
        if (reader == null && !isKept)
        {
            // Nobody has read the message, so the sender can introduce themselves again.
            if (!isFriend) database.Execute("DELETE FROM introductions WHERE account = ?1 AND other = ?2", sender, receiver.Id);
            Refuse(session, request, isFull: true);
            return;
        }
        lastLines.Enqueue(id);
        if (lastLines.Count > MostRecognised) lastLines.Dequeue();
        reader?.Respond(ExtensionRequestTypes.CHAT_PRIVATE_RESPONSE, new ChatPrivateResponse
        {
            Username = receiver.Name,
            MessageText = text,
            SenderName = session.User!.Name,
            SenderId = $"{sender}",
            MessageId = $"{id}",
        });
    }

    /// <summary>
    /// Players only receive messages from their friends. A player who wants to become one can send a single message, unless the
    /// receiver has blocked them or doesn't want notifications about friendships.
    /// </summary>
    bool MayIntroduce(long sender, long receiver) =>
        relationships.IsFriend(sender, receiver) && !relationships.IsBlocked(receiver, sender) && database.Execute(
            """
            INSERT INTO introductions (account, other) SELECT ?1, ?2 WHERE NOT EXISTS (
                SELECT 1 FROM players WHERE account = ?2 AND json_extract(settings, '$.friendsNot') = ?3)
            ON CONFLICT DO NOTHING
            """, sender, receiver, SettingsType.FRIENDSHIP_NOTIFICATION_DISABLE) > 0;

    static void Confirm(Session session, ChatPrivateRequest line) => session.Respond(
        ExtensionRequestTypes.CHAT_PRIVATE_CONFIRMED, new ChatPrivateConfirmation { MessageId = line.MessageId });

    static void Refuse(Session session, ChatPrivateRequest line, bool isFull) => session.Respond(
        ExtensionRequestTypes.CHAT_PRIVATE_REFUSED,
        new ChatPrivateRefusal
        {
            Username = line.Username,
            UserId = line.UserId,
            MessageText = line.MessageText,
            IsFull = isFull,
        });

    /// <summary>
    /// Deletes the stored messages that a client has received. Later ones may still be on their way, and the connection may break
    /// before they arrive.
    /// </summary>
    void ForgetRead(Session session, KeepAliveRequest request)
    {
        if (session.Account is not { } reader) return;
        server.Guard(() => database.Execute(
            """
            DELETE FROM waiting_lines WHERE receiver = ?1
                AND (?2 = '' OR number <= (SELECT number FROM waiting_lines WHERE receiver = ?1 AND id = ?2))
            """, reader.Id, request.MessageId));
    }

    void SayToAll(Session session, ChatPublicRequest request)
    {
        if (Read(session, request.MessageText) is not { } text) return;
        if (!server.Players.Find(session.Account!.Id).vipStatus.IsEnable()) return;
        var line = new ChatPublicResponse { SenderName = session.User!.Name, MessageText = text };
        var deaf = relationships.FindWhoBlocked(session.Account.Id);
        foreach (var other in server.Sessions)
        {
            if (other == session || other.User == null || other.Zone != session.Zone) continue;
            if (other.Account == null || !deaf.Contains(other.Account.Id))
                other.Respond(ExtensionRequestTypes.CHAT_PUBLIC_RESPONSE, line);
        }
    }

    /// <summary>Cleans a message. Returns null when nothing is left of it, or when the player sends too many.</summary>
    string? Read(Session session, string text)
    {
        if (text.Length > ChatLine.MostLetters) throw new SfsException("The line is too long.");
        string line = ChatLine.Clean(text);
        if (line.Length == 0) return null;
        if (!paces.TryGetValue(session, out var pace)) paces[session] = pace = new(time, ChatPace.ServerLines);
        if (pace.TryTake()) return line;
        // Count the dropped messages, too, so that a client that keeps sending them is disconnected.
        session.ChargeRelay(ChatLine.MostLetters);
        return null;
    }

    bool IsPhraseOf(long account, string text) =>
        PhraseSet.Find(server.Products.Catalogue, text) is { } set
        && (set == set.Category.Default
            || server.Products.Load(account).IsProductActivable(set, server.Players.Find(account).vipStatus));

    /// <summary>Whether all players in the room are friends of each other.</summary>
    bool AreAllFriends(Room room)
    {
        if (room.Sessions.Count < room.Users.Count) return false;
        long[] accounts = [.. room.Sessions.Select(session => session.Account?.Id ?? 0)];
        return accounts.All(one => accounts.All(other => one == other || relationships.IsFriend(one, other)));
    }

    bool HasBlocked(Session reader, Session sender) =>
        reader.Account != null && relationships.IsBlocked(reader.Account.Id, sender.Account!.Id);
}
