using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Match;

public sealed class DrawAcceptCommand(IMatchServer server) : Command
{
    public override void Execute() => server.RequestAcceptDraw();
}
