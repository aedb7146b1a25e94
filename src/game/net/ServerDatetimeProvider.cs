using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Net;

public sealed class ServerDatetimeProvider(Context context, ISceneController scenes, Log log) : IServerDatetimeProvider
{
    readonly RequestBuffer<Action<DateTime>> waiting = new(scenes, log);

    public void Request(Action<DateTime> callback)
    {
        waiting.Add(callback);
        context.Injector.Get<ISmartfoxServerMediator>().RequestServerDatetime();
    }

    public void Add(DateTime datetime) => waiting.CompleteAll(callback => callback(datetime));
}
