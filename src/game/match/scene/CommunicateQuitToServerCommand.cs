using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Match;

public sealed class CommunicateQuitToServerCommand(IMatchServer server) : Command
{
    public override void Execute() => server.RequestQuitMatch();
}
