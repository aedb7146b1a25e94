using Zorvanta.Contract.Match;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Net;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Match;

/// <summary>Somebody comes back to the match, and this device is asked how it stands.</summary>
public sealed class OnRequestMatchStatusCommand(
    Resyncronizer resyncronizer, IMatchServer server, ISfsSerializer sfsSerializer) : Command
{
    public override void Execute()
    {
        var request = sfsSerializer.Deserialize(new SendStatusRequest(), ((ExtensionResponse)Data!).Data);
        if (resyncronizer.CreateResyncronizeObject(request.ResyncronizedUsername) is { } status) server.SendMatchStatus(status);
    }
}
