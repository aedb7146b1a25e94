using Zorvanta.Contract.Connection;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Net;

public sealed class OnServerDatetimeResponseCommand(
    ISfsSerializer sfsSerializer, ISerializer serializer, IServerDatetimeProvider provider) : Command
{
    public override void Execute()
    {
        var answer = sfsSerializer.Deserialize(new DatetimeResponse(), ((ExtensionResponse)Data!).Data);
        provider.Add(serializer.Deserialize<DateTime>(answer.Datetime));
    }
}
