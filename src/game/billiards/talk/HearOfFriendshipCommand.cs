using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Chat;

namespace Zorvanta.Game.Billiards;

public sealed class HearOfFriendshipCommand(ChatManager chat) : Command
{
    public override void Execute() => chat.RefreshMatchFriends();
}
