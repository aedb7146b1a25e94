using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Match;

/// <summary>The server asks for a sign of life; that is one of its own too.</summary>
public sealed class OnRequestConnectionStatusCommand(IMatchServer server) : Command
{
    public override void Execute()
    {
        server.SendConnectionStatus();
        Dispatcher.Dispatch(GameBaseEvents.CONNECTION_CHECKER_REQUEST);
    }
}
