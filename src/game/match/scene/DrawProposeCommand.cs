using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Match;

public sealed class DrawProposeCommand(IMatchServer server) : Command
{
    public override void Execute() => server.RequestProposeDraw();
}
