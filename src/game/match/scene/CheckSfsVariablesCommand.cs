using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Match;

/// <summary>Updates the cues of the opponents, and finds out who left before this client had opened the scene.</summary>
public sealed class CheckSfsVariablesCommand(
    MatchManager matchManager, PlayerManager playerManager, IMatchServer server, OpponentCues cues, OpponentPresence presence,
    MyTimer timer) : Command
{
    /// <summary>The times of the checks, in milliseconds after the start of the scene.</summary>
    static readonly int[] Checks = [100, 250, 500, 1000];

    public override void Execute()
    {
        if (matchManager.Match?.IsOnline() != true) return;
        foreach (int time in Checks) timer.SetTimeout(CheckPlayers, time);
    }

    void CheckPlayers()
    {
        foreach (var player in playerManager.Players)
        {
            if (server.FindPlayerOnRoom(player.Username) is { } user)
            {
                cues.Update(player, user);
            }
            else if (!player.IsHuman() && !player.IsNpc())
            {
                presence.Leave(player);
                matchManager.OpponentLeft.Send(player.Username);
            }
        }
    }
}
