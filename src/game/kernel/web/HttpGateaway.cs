namespace Zorvanta.Game.Kernel;

public sealed class HttpGateaway(HttpClient http, TaskWaiter tasks, Log log) : IHttpGateaway
{
    public void Get(string url, Action<string> callback) => tasks.Await(Fetch(url), task =>
    {
        if (task.IsCompletedSuccessfully) callback(task.Result);
        else log.Warning($"WWW Error: {task.Exception?.GetBaseException().Message ?? "no answer in time"}");
    });

    // An address that is none fails like a server that doesn't answer.
    async Task<string> Fetch(string url) => await http.GetStringAsync(url).ConfigureAwait(false);
}
