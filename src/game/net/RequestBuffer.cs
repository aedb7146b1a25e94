using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Net;

/// <summary>
/// The requests that wait for an answer from the server, in the order in which they were sent. They have no timeout. A scene
/// change removes them all, unless the buffer was created without scenes.
/// </summary>
public sealed class RequestBuffer<TRequest> where TRequest : class
{
    readonly List<TRequest> waiting = [];
    readonly Log log;

    public RequestBuffer(ISceneController? scenes, Log log)
    {
        this.log = log;
        scenes?.Leaving.Add(waiting.Clear);
        // Also removes what the old scene requested while the curtain was closing.
        scenes?.Left.Add(waiting.Clear);
    }

    public void Add(TRequest request) => waiting.Add(request);

    /// <summary>
    /// Removes the requests that an answer completes, and runs the callback for each. Requests added by a callback wait for the
    /// next answer.
    /// </summary>
    public void Complete(Func<TRequest, bool> isComplete, Action<TRequest> callBack)
    {
        foreach (var request in waiting.ToArray())
        {
            if (!waiting.Contains(request) || !isComplete(request)) continue;
            waiting.Remove(request);
            log.Guard(() => callBack(request));
        }
    }

    /// <summary>Completes all waiting requests with one answer.</summary>
    public void CompleteAll(Action<TRequest> callBack) => Complete(static _ => true, callBack);
}
