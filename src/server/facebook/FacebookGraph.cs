using System.Text.Json;
using System.Text.Json.Nodes;

namespace Zorvanta.Server.Facebook;

/// <summary>
/// Sends requests to Facebook for the operator's application. The tasks fail with an <see cref="IOException"/> when there is no
/// answer.
/// </summary>
public sealed class FacebookGraph(FacebookSettings settings, Uri address) : IDisposable
{
    public const string UsualAddress = "https://graph.facebook.com/v21.0";

    /// <summary>The longest answer that is accepted, in bytes; real ones are short.</summary>
    const int LargestAnswer = 65_536;

    /// <summary>Facebook's error code for a token that was given to another application.</summary>
    const string TokenOfOthers = "100";

    /// <summary>How many invitations are checked at the same time.</summary>
    const int MostAtOnce = 8;

    readonly HttpClient web = new(new SocketsHttpHandler { AllowAutoRedirect = false })
    {
        Timeout = TimeSpan.FromSeconds(8),
        MaxResponseContentBufferSize = LargestAnswer,
    };

    internal FacebookSettings Settings => settings;

    public void Dispose() => web.Dispose();

    /// <summary>
    /// Returns the profile to which a token belongs; null for a token that isn't valid, or that was given to another application.
    /// </summary>
    internal async Task<FacebookProfile?> FindProfile(string token)
    {
        var answer = await Ask("debug_token", $"input_token={Uri.EscapeDataString(token)}").ConfigureAwait(false);
        if (answer["error"] is JsonObject error && Text(error["code"]) is var code && code != TokenOfOthers)
        {
            // Without Facebook's message, which may repeat the secret.
            throw new IOException($"Facebook refuses this application with error {code}. Are its id and secret right?");
        }
        var data = answer["data"];
        if (data is not JsonObject || Text(data["is_valid"]) != "true" || Text(data["app_id"]) != settings.App) return null;
        string id = Text(data["user_id"]);
        if (!IsId(id)) return null;
        // Only applications of a business get this token, which is the same for all of them.
        string business = Text((await Ask(id, "fields=token_for_business").ConfigureAwait(false))["token_for_business"]);
        return new(id, business.Length > 0 ? business : id);
    }

    /// <summary>Returns the recipients whom this profile has really invited by the request.</summary>
    /// <param name="failed">Called, from any thread, for each recipient who can't be checked. The others still count.</param>
    internal async Task<IReadOnlyList<string>> FindInvited(
        string profile, string request, IEnumerable<string> recipients, Action<IOException> failed)
    {
        if (!IsId(request)) return [];
        using var places = new SemaphoreSlim(MostAtOnce);
        return [.. (await Task.WhenAll(recipients.Where(IsId).Distinct().Select(async recipient =>
        {
            await places.WaitAsync().ConfigureAwait(false);
            try
            {
                var invitation = await Ask($"{request}_{recipient}").ConfigureAwait(false);
                return IdIn(invitation["from"]) == profile && IdIn(invitation["to"]) == recipient ? recipient : "";
            }
            catch (IOException error)
            {
                failed(error);
                return "";
            }
            finally
            {
                places.Release();
            }
        })).ConfigureAwait(false)).Where(recipient => recipient.Length > 0)];
    }

    /// <summary>Whether a text is an id. Nothing else may become a part of an address.</summary>
    static bool IsId(string text) => text.Length is > 0 and < 40 && text.All(char.IsAsciiDigit);

    static string IdIn(JsonNode? person) => Text((person as JsonObject)?["id"]);

    static string Text(JsonNode? value) => value?.ToString() ?? "";

    async Task<JsonObject> Ask(string path, string query = "")
    {
        try
        {
            string secret = Uri.EscapeDataString($"{settings.App}|{settings.Secret}");
            using var answer = await web.GetAsync(
                new Uri($"{address.AbsoluteUri.TrimEnd('/')}/{path}?access_token={secret}&{query}")).ConfigureAwait(false);
            string text = await answer.Content.ReadAsStringAsync().ConfigureAwait(false);
            return JsonNode.Parse(text) as JsonObject ?? throw new JsonException("The answer is no JSON object.");
        }
        catch (Exception error) when (error is HttpRequestException or OperationCanceledException or JsonException)
        {
            throw new IOException(error.Message, error);
        }
    }
}

/// <param name="Id">The player's id, which is valid for this application only.</param>
/// <param name="BusinessToken">The player's id for all applications of the operator's business; without a business, the same as
/// <paramref name="Id"/>.</param>
sealed record FacebookProfile(string Id, string BusinessToken);
