using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Net;

public sealed class ServerDatetimeProvider(ISmartfoxServerMediator server, ISceneController scenes, Log log)
    : IServerDatetimeProvider
{
    readonly RequestBuffer<Action<DateTime>> waiting = new(scenes, log);

    public void Request(Action<DateTime> callback)
    {
        waiting.Add(callback);
        server.RequestServerDatetime();
    }

    public void Add(DateTime datetime) => waiting.CompleteAll(callback => callback(datetime));
}
