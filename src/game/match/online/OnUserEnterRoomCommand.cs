using Zorvanta.Engine.Contexts;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Match;

/// <summary>A player comes to the match, perhaps back to it, and plays his seat himself.</summary>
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
