using Zorvanta.Contract.Match;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Match;

namespace Zorvanta.Game.Billiards;

/// <summary>Notifies the opponent's client when the player's friends change, because friends may type to each other.</summary>
public sealed class TellFriendshipCommand(MatchManager matchManager, IMatchServer server) : Command
{
    public override void Execute()
    {
        if (matchManager.Match?.IsOnline() == true) server.SendOptionalAction(new MatchRelationshipUpdated());
    }
}
