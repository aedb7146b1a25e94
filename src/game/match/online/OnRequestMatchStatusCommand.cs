using Zorvanta.Contract.Match;
using Zorvanta.Game.Net;

namespace Zorvanta.Game.Match;

/// <summary>Somebody comes back to the match, and this device is asked how it stands.</summary>
public sealed class OnRequestMatchStatusCommand(Resyncronizer resyncronizer, IMatchServer server)
    : MessageCommand<SendStatusRequest>
{
    protected override void Run(SendStatusRequest request)
    {
        if (resyncronizer.CreateResyncronizeObject(request.ResyncronizedUsername) is { } status) server.SendMatchStatus(status);
    }
}
