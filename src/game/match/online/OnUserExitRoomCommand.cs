using Zorvanta.Engine.Contexts;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Match;

/// <summary>Runs when a player leaves the match. From then on the server shoots for them.</summary>
public sealed class OnUserExitRoomCommand(
    PlayerManager playerManager, MatchManager matchManager, OpponentPresence presence) : Command
{
    public override void Execute()
    {
        string username = ((SfsUser)Data!).Name;
        if (playerManager.GetPlayerByName(username) is { } player && !player.IsHuman()) presence.Leave(player);
        matchManager.OpponentLeft.Send(username);
    }
}
