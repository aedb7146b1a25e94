using Zorvanta.Contract.Players;
using Zorvanta.Game.Players;
using Zorvanta.Game.Social;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Chat;

/// <summary>Those whom the player hears: finds out who they are, and what they are called now.</summary>
public sealed class Talkers(
    ChatContainer chats, ChatContainerRepository repository, PlayerInfoProvider players, PlayerInfoManager acquaintances)
{
    /// <summary>Asks who those are whom the player talks to, as long as the server hasn't told of them.</summary>
    public void ResolvePendingRequest()
    {
        foreach (var talker in chats.PrivateChats.Where(chat => !chat.IsTalkerKnown).Select(chat => chat.Talker!).ToArray())
        {
            if (talker.UserId.Length > 0) players.RequestPlayerInfoList([talker.UserId], Meet);
            else players.RequestPlayerInfoByUsernames([talker.Username], Meet);
        }

        void Meet(IReadOnlyList<Player> found)
        {
            chats.UpdatePlayerInfo(found[0]);
            repository.Persist();
        }
    }

    /// <summary>Of somebody whom the server hasn't told of there is only the name.</summary>
    public Player Find(string username) =>
        acquaintances.Find(username) ?? new(new PlayerDto { username = username }, "");

    /// <summary>What the sender of a line is called now.</summary>
    public string NameOfSender(ChatMessage message) => NameOf(message.SenderName);

    public string NameOf(string username) => acquaintances.Find(username)?.ShownName() ?? PlayerNames.Shown(username);
}
