using System.Text.Json;
using System.Text.Json.Nodes;

namespace Zorvanta.Server.Facebook;

/// <summary>
/// What Facebook says to the operator's application. Where it is silent, the task fails with an <see cref="IOException"/>.
/// </summary>
public sealed class FacebookGraph(FacebookSettings settings, Uri address) : IDisposable
{
    public const string UsualAddress = "https://graph.facebook.com/v21.0";

    /// <summary>Its answers are short.</summary>
    const int LargestAnswer = 65_536;

    /// <summary>Invitations that are looked at side by side.</summary>
    const int MostAtOnce = 8;

    readonly HttpClient web = new(new SocketsHttpHandler { AllowAutoRedirect = false })
    {
        Timeout = TimeSpan.FromSeconds(8),
        MaxResponseContentBufferSize = LargestAnswer,
    };

    internal FacebookSettings Settings => settings;

    public void Dispose() => web.Dispose();

    /// <summary>Whose token it is; null for one that isn't valid, or that was given to another application.</summary>
    internal async Task<FacebookProfile?> FindProfile(string token)
    {
        var data = (await Ask("debug_token", $"input_token={Uri.EscapeDataString(token)}").ConfigureAwait(false))["data"];
        if (data is not JsonObject || Text(data["is_valid"]) != "true" || Text(data["app_id"]) != settings.App) return null;
        string id = Text(data["user_id"]);
        if (!IsId(id)) return null;
        // Only the applications of a business get such a token, which is the same for all of them.
        string business = Text((await Ask(id, "fields=token_for_business").ConfigureAwait(false))["token_for_business"]);
        return new(id, business.Length > 0 ? business : id);
    }

    /// <summary>Those of the recipients whom this profile has really invited by the request.</summary>
    internal async Task<IReadOnlyList<string>> FindInvited(string profile, string request, IEnumerable<string> recipients)
    {
        if (!IsId(request)) return [];
        using var places = new SemaphoreSlim(MostAtOnce);
        return [.. (await Task.WhenAll(recipients.Where(IsId).Distinct().Select(async recipient =>
        {
            await places.WaitAsync().ConfigureAwait(false);
            try
            {
                var invitation = await Ask($"{request}_{recipient}").ConfigureAwait(false);
                return Text(invitation["from"]?["id"]) == profile && Text(invitation["to"]?["id"]) == recipient ? recipient : "";
            }
            finally
            {
                places.Release();
            }
        })).ConfigureAwait(false)).Where(recipient => recipient.Length > 0)];
    }

    /// <summary>Nothing else becomes a part of an address.</summary>
    static bool IsId(string text) => text.Length is > 0 and < 40 && text.All(char.IsAsciiDigit);

    static string Text(JsonNode? value) => value?.ToString() ?? "";

    async Task<JsonObject> Ask(string path, string query = "")
    {
        try
        {
            string secret = Uri.EscapeDataString($"{settings.App}|{settings.Secret}");
            using var answer = await web.GetAsync(
                new Uri($"{address.AbsoluteUri.TrimEnd('/')}/{path}?access_token={secret}&{query}")).ConfigureAwait(false);
            string text = await answer.Content.ReadAsStringAsync().ConfigureAwait(false);
            return JsonNode.Parse(text) as JsonObject ?? throw new JsonException();
        }
        catch (Exception error) when (error is HttpRequestException or OperationCanceledException or JsonException)
        {
            throw new IOException("Facebook doesn't answer.", error);
        }
    }
}

/// <param name="Id">The player's, for this application alone.</param>
/// <param name="BusinessToken">The player's for all applications of the operator's business; the same without one.</param>
sealed record FacebookProfile(string Id, string BusinessToken);
