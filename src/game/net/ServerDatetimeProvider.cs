using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Net;

public sealed class ServerDatetimeProvider(Context context, Log log) : IServerDatetimeProvider
{
    readonly List<Action<DateTime>> waiting = [];

    public void Request(Action<DateTime> callback)
    {
        waiting.Add(callback);
        context.Injector.Get<ISmartfoxServerMediator>().RequestServerDatetime();
    }

    // One answer serves all; the answers to their other requests find nobody.
    public void Add(DateTime datetime)
    {
        var callbacks = waiting.ToArray();
        waiting.Clear();
        foreach (var callback in callbacks) log.Guard(() => callback(datetime));
    }

    public void ClearAllRequests() => waiting.Clear();
}
