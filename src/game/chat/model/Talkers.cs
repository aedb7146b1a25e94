using Zorvanta.Contract.Players;
using Zorvanta.Game.Players;
using Zorvanta.Game.Social;

namespace Zorvanta.Game.Chat;

/// <summary>Those with whom the player talks in private: finds out who they are, and what they are called now.</summary>
public sealed class Talkers(
    ChatContainer chats, ChatContainerRepository repository, PlayerInfoProvider players, PlayerInfoManager acquaintances)
{
    /// <summary>Asks for all of them: while the player was away, they may have got other names.</summary>
    public void Ask() => Ask([.. chats.PrivateChats]);

    /// <summary>The conversation with whoever has sent a line.</summary>
    /// <param name="id">Without it only his name says who he is.</param>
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
            // The player may have removed it meanwhile.
            if (chats.PrivateChats.Contains(chat)) chats.Meet(chat, talker);
        repository.Persist();
    }
}
