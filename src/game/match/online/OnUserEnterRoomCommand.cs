using Zorvanta.Engine.Contexts;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Match;

/// <summary>Runs when a player joins the match, perhaps after a disconnect, and plays for themselves.</summary>
public sealed class OnUserEnterRoomCommand(PlayerManager playerManager, OpponentPresence presence, OpponentCues cues) : Command
{
    public override void Execute()
    {
        var user = (SfsUser)Data!;
        if (playerManager.GetPlayerByName(user.Name) is not { } player) return;
        presence.Return(player);
        cues.Update(player, user);
    }
}
