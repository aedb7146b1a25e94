using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Match;

public sealed class DrawRejectCommand(IMatchServer server) : Command
{
    public override void Execute() => server.RequestRejectDraw();
}
