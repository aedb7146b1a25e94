using System.Text.Json;
using System.Text.Json.Nodes;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Account;

/// <summary>Sends requests to Facebook's Graph API. Without a valid answer, the result is null.</summary>
sealed class FacebookGraph(GameSettings settings, IHttpGateaway web, TaskWaiter tasks, Log log)
{
    public void Get(string path, string token, Action<JsonObject?> answered) => Ask(
        new($"{settings.FacebookGraph}/{path.TrimStart('/')}{(path.Contains('?') ? '&' : '?')}"
            + $"access_token={Uri.EscapeDataString(token)}"), null, answered);

    public void Post(string path, Dictionary<string, string> fields, Action<JsonObject?> answered) =>
        Ask(new($"{settings.FacebookGraph}/{path}"), fields, answered);

    void Ask(Uri address, Dictionary<string, string>? fields, Action<JsonObject?> answered) =>
        tasks.Await(web.Ask(address, fields), task =>
        {
            if (!task.IsCompletedSuccessfully) log.Warning($"Facebook: {task.Exception?.InnerException?.Message}");
            answered(task.IsCompletedSuccessfully ? Read(task.Result) : null);
        });

    JsonObject? Read(string answer)
    {
        try
        {
            return JsonNode.Parse(answer) as JsonObject;
        }
        catch (JsonException error)
        {
            log.Warning($"Facebook's answer can't be read: {error.Message}");
            return null;
        }
    }
}
