using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Net;

/// <summary>
/// Those who wait for answers of the server, in the order in which they asked. Nothing times out; a change of scene forgets
/// all of them, unless the buffer has no scenes.
/// </summary>
public sealed class RequestBuffer<TRequest> where TRequest : class
{
    readonly List<TRequest> waiting = [];
    readonly Log log;

    public RequestBuffer(ISceneController? scenes, Log log)
    {
        this.log = log;
        scenes?.Leaving.Add(waiting.Clear);
        // What the old scene asked for while the curtain closed.
        scenes?.Left.Add(waiting.Clear);
    }

    public void Add(TRequest request) => waiting.Add(request);

    /// <summary>Calls back those whom an answer completes. They may ask again at once: that waits for the next answer.</summary>
    public void Complete(Func<TRequest, bool> isComplete, Action<TRequest> callBack)
    {
        foreach (var request in waiting.ToArray())
        {
            if (!waiting.Contains(request) || !isComplete(request)) continue;
            waiting.Remove(request);
            log.Guard(() => callBack(request));
        }
    }

    /// <summary>One answer serves all who wait.</summary>
    public void CompleteAll(Action<TRequest> callBack) => Complete(static _ => true, callBack);
}
