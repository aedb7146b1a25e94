using Zorvanta.Contract.Match;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Match;

namespace Zorvanta.Game.Billiards;

/// <summary>Friends may type to each other, and the opponent's game should know it at once, too.</summary>
public sealed class TellFriendshipCommand(MatchManager matchManager, IMatchServer server) : Command
{
    public override void Execute()
    {
        if (matchManager.Match?.IsOnline() == true) server.SendOptionalAction(new MatchRelationshipUpdated());
    }
}
