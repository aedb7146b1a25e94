namespace Zorvanta.Game.Kernel;

public sealed class HttpGateaway(HttpClient http, TaskWaiter tasks, Log log) : IHttpGateaway
{
    public void Get(string url, Action<string> callback) => tasks.Await(http.GetStringAsync(url), task =>
    {
        if (task.IsCompletedSuccessfully) callback(task.Result);
        else log.Warning($"WWW Error: {task.Exception?.GetBaseException().Message ?? "no answer in time"}");
    });
}
