using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Match;

public sealed class OnServerEndedMatchCommand(MatchFinisher matchFinisher) : Command
{
    public override void Execute() => matchFinisher.HearServer();
}
