using Zorvanta.Engine.Contexts;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Match;

/// <summary>A player leaves the match; from now on a device plays for the seat.</summary>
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
