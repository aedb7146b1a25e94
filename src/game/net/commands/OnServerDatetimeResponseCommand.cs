using Zorvanta.Contract.Connection;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Net;

public sealed class OnServerDatetimeResponseCommand(ISerializer serializer, IServerDatetimeProvider provider)
    : MessageCommand<DatetimeResponse>
{
    protected override void Run(DatetimeResponse message) =>
        provider.Add(serializer.Deserialize<DateTime>(message.Datetime));
}
