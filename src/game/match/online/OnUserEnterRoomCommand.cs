using Zorvanta.Engine.Contexts;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Match;

/// <summary>A player comes back to the match and plays his seat again.</summary>
public sealed class OnUserEnterRoomCommand(PlayerManager playerManager) : Command
{
    public override void Execute()
    {
        if (playerManager.GetPlayerByName(((SfsUser)Data!).Name) is { } player && player.IsDisconnectedUser())
            player.SetAsOnlineUser();
    }
}
