using System.Text.Json;
using System.Text.Json.Nodes;

namespace Zorvanta.Server.Facebook;

/// <summary>
/// Sends requests to Facebook for the operator's application. The tasks fail with an <see cref="IOException"/> when there is no
/// answer.
/// </summary>
public sealed class FacebookGraph(FacebookSettings settings, Uri address) : IDisposable
{
    /// <summary>The longest answer that is accepted, in bytes; real ones are short.</summary>
    const int LargestAnswer = 65_536;

    /// <summary>
    /// Facebook's error code for what doesn't exist, at least for this application: an invitation, a business, or a token that
    /// was given to another application.
    /// </summary>
    const string Unknown = "100";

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
        string id = await Ask("debug_token", $"input_token={Uri.EscapeDataString(token)}", answer =>
            answer["data"] is JsonObject data && Text(data["is_valid"]) == "true" && Text(data["app_id"]) == settings.App
                ? Text(data["user_id"]) : "").ConfigureAwait(false);
        if (!IsId(id)) return null;
        // Only applications of a business get this token, which is the same for all of them.
        string business = await Ask(id, "fields=token_for_business", answer => Text(answer["token_for_business"]))
            .ConfigureAwait(false);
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
                return await Ask($"{request}_{recipient}", "", invitation =>
                    IdIn(invitation["from"]) == profile && IdIn(invitation["to"]) == recipient ? recipient : "")
                    .ConfigureAwait(false);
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

    /// <param name="read">Gets the answer. It is empty if Facebook doesn't know what was asked for.</param>
    async Task<T> Ask<T>(string path, string query, Func<JsonObject, T> read)
    {
        try
        {
            string secret = Uri.EscapeDataString($"{settings.App}|{settings.Secret}");
            using var answer = await web.GetAsync(
                new Uri($"{address.AbsoluteUri.TrimEnd('/')}/{path}?access_token={secret}&{query}")).ConfigureAwait(false);
            string text = await answer.Content.ReadAsStringAsync().ConfigureAwait(false);
            var all = JsonNode.Parse(text) as JsonObject ?? throw new JsonException("The answer is no JSON object.");
            if (all["error"] is not { } error) return read(all);
            string code = Text((error as JsonObject)?["code"]);
            if (code == Unknown) return read([]);
            // Without Facebook's message, which may repeat the secret.
            throw new IOException(
                $"Facebook answers with error {code}. Are the application's id and secret right, and does it ask too often?");
        }
        // Parts of an odd answer are only found unreadable when they are used, with errors of several kinds.
        catch (Exception error) when (error is not IOException)
        {
            throw new IOException(error.Message, error);
        }
    }
}

/// <param name="Id">The player's id, which is valid for this application only.</param>
/// <param name="BusinessToken">The player's id for all applications of the operator's business; without a business, the same as
/// <paramref name="Id"/>.</param>
sealed record FacebookProfile(string Id, string BusinessToken);
