using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Account;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Match;

/// <summary>A player leaves the match; from now on a device plays for the seat.</summary>
public sealed class OnUserExitRoomCommand(
    PlayerManager playerManager, MatchManager matchManager, OpponentPresence presence, ISession session)
    : Command
{
    public override void Execute()
    {
        string username = ((SfsUser)Data!).Name;
        if (username != session.Player?.Username && playerManager.GetPlayerByName(username) is { } player) presence.Leave(player);
        matchManager.OpponentLeft.Send(username);
    }
}
