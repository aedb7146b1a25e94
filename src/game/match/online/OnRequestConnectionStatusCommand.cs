using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Match;

/// <summary>The server asks for a sign of life; that is one of its own too.</summary>
public sealed class OnRequestConnectionStatusCommand(IMatchServer server, ConnectionChecker connectionChecker) : Command
{
    public override void Execute()
    {
        server.SendConnectionStatus();
        connectionChecker.ConfirmConnection();
    }
}
