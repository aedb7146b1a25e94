using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Match;

/// <summary>Finds the opponents who left before this device had opened the scene and could hear of it.</summary>
public sealed class CheckSfsVariablesCommand(
    MatchManager matchManager, PlayerManager playerManager, IMatchServer server, MyTimer timer) : Command
{
    /// <summary>Milliseconds after the start of the scene.</summary>
    static readonly int[] Checks = [100, 250, 500, 1000];

    public override void Execute()
    {
        if (matchManager.Match?.IsOnline() != true) return;
        foreach (int time in Checks) timer.SetTimeout(CheckPresence, time);
    }

    void CheckPresence()
    {
        foreach (var player in playerManager.Players)
        {
            if (player.IsHuman() || player.IsNpc() || server.isPlayerOnRoom(player.Username)) continue;
            player.SetAsDisconnectedUser();
            Dispatcher.Dispatch(CoreEvents.ON_USER_DISCONNECT_ROOM, player.Username);
        }
    }
}
