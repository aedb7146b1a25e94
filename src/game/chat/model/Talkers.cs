using Zorvanta.Contract.Players;
using Zorvanta.Game.Players;
using Zorvanta.Game.Social;

namespace Zorvanta.Game.Chat;

/// <summary>Requests the data and the current names of the players in the private conversations.</summary>
public sealed class Talkers(
    ChatContainer chats, ChatContainerRepository repository, PlayerInfoProvider players, PlayerInfoManager acquaintances)
{
    /// <summary>Requests the data of all of them. Their names may have changed since the last log-in.</summary>
    public void Ask() => Ask([.. chats.PrivateChats]);

    /// <summary>Returns the conversation with the sender of a message.</summary>
    /// <param name="id">Empty if only the sender's name is known.</param>
    public Conversation Find(string id, string name)
    {
        var chat = chats.StartPrivateChat(
            acquaintances.Find(id) ?? new(new PlayerDto { userId = id, username = name }, ""), isMine: false);
        if (!chat.IsTalkerKnown) Ask(chat);
        return chat;
    }

    void Ask(params Conversation[] open)
    {
        var (known, named) = (open.Where(HasId).ToArray(), open.Where(chat => !HasId(chat)).ToArray());
        players.RequestPlayerInfoList(
            [.. known.Select(chat => chat.Talker!.UserId)], found => Meet(known, found), isLasting: true);
        players.RequestPlayerInfoByUsernames(
            [.. named.Select(chat => chat.Talker!.Username)], found => Meet(named, found), isLasting: true);

        static bool HasId(Conversation chat) => chat.Talker!.UserId.Length > 0;
    }

    void Meet(Conversation[] open, IReadOnlyList<Player> found)
    {
        if (open.Length == 0) return;
        foreach (var (chat, talker) in open.Zip(found))
            // The player may have removed the conversation meanwhile.
            if (chats.PrivateChats.Contains(chat)) chats.Meet(chat, talker);
        repository.Persist();
    }
}
