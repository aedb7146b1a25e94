using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Match;

/// <summary>
/// Answers the server's question whether this client is still connected. The question also shows that the server is.
/// </summary>
public sealed class OnRequestConnectionStatusCommand(IMatchServer server, ConnectionChecker connectionChecker) : Command
{
    public override void Execute()
    {
        server.SendConnectionStatus();
        connectionChecker.ConfirmConnection();
    }
}
