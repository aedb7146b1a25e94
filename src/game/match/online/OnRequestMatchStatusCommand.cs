using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Net;

namespace Zorvanta.Game.Match;

/// <summary>Somebody comes back to the match, and this device is asked how it stands.</summary>
public sealed class OnRequestMatchStatusCommand(IResyncronizer resyncronizer, IMatchServer server) : Command
{
    public override void Execute()
    {
        string username = ((ExtensionResponse)Data!).data.Get<string>("s");
        if (resyncronizer.CreateResyncronizeObject(username) is { } status) server.SendMatchStatus(status);
    }
}
