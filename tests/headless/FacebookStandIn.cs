using System.Collections.Concurrent;
using System.Collections.Specialized;
using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Text.Json.Nodes;
using System.Web;

namespace Zorvanta.Headless;

/// <summary>
/// Answers requests as Facebook does according to its public documentation, for one application. The test acts for the person in
/// front of the browser.
/// </summary>
public sealed class FacebookStandIn : IDisposable
{
    public const string App = "4711", Secret = "the operator's secret", ClientToken = "client-token";

    /// <summary>The picture of every person: a PNG file of 8 × 8 pixels.</summary>
    static readonly byte[] Portrait = Convert.FromBase64String(
        "iVBORw0KGgoAAAANSUhEUgAAAAgAAAAICAIAAABLbSncAAAAIUlEQVR42mNwa9qCFTFAqP9PjsARQgJZFC5HZQmclmNFALLlhGECZmPIAAAAAElFTkSuQmCC");

    readonly HttpListener listener = new();
    readonly ConcurrentDictionary<string, string> logins = [];
    readonly ConcurrentDictionary<string, (string App, string User)> tokens = [];
    readonly ConcurrentDictionary<string, string> invitations = [];
    int last;

    public FacebookStandIn()
    {
        using (var probe = new TcpListener(IPAddress.Loopback, 0))
        {
            probe.Start();
            Address = $"http://localhost:{((IPEndPoint)probe.LocalEndpoint).Port}";
        }
        listener.Prefixes.Add(Address + "/");
        listener.Start();
        _ = AnswerAll();
    }

    public string Address { get; }

    public string Graph => Address + "/graph";

    public string Dialogs => Address + "/dialog";

    /// <summary>Whether requests are accepted but never answered.</summary>
    public bool IsSilent { get; set; }

    /// <summary>Returns another answer than the right one, by the path of the request. Null leaves the right one.</summary>
    public Func<string, string?>? Distort { get; set; }

    /// <summary>
    /// Whether the application belongs to a business. All applications of a business know a person by the same token.
    /// </summary>
    public bool HasBusiness { get; set; }

    /// <summary>The friends who can be invited. Facebook returns them only to few applications; null for the others.</summary>
    public JsonArray? InvitableFriends { get; set; }

    /// <summary>Creates this many friends who can be invited, each with a picture.</summary>
    public void NameFriends(int count) => InvitableFriends =
    [
        .. Enumerable.Range(1, count).Select(number => new JsonObject
        {
            ["id"] = $"friend-{number}",
            ["name"] = $"Friend {number}",
            ["picture"] = new JsonObject
            {
                ["data"] = new JsonObject { ["is_silhouette"] = false, ["url"] = $"{Address}/pictures/{number}" },
            },
        }),
    ];

    /// <summary>All requests, with their address and body.</summary>
    public ConcurrentQueue<string> Questions { get; } = [];

    /// <summary>Enters the code of a log-in on Facebook's page, and accepts it.</summary>
    public void Accept(string userCode, string user) => logins[userCode] = user;

    /// <summary>Enters the code of a log-in on Facebook's page, and declines it.</summary>
    public void Decline(string userCode) => logins[userCode] = "";

    /// <summary>Issues an access token, as a log-in does, for this application or for another.</summary>
    public string IssueToken(string user, string app = App)
    {
        string token = $"token-{Interlocked.Increment(ref last)}";
        tokens[token] = (app, user);
        return token;
    }

    /// <summary>Sends invitations, as the dialog does.</summary>
    /// <returns>The id of the request.</returns>
    public string Invite(string from, IEnumerable<string> recipients)
    {
        string request = $"{1000 + Interlocked.Increment(ref last)}";
        foreach (string recipient in recipients) invitations[$"{request}_{recipient}"] = from;
        return request;
    }

    /// <summary>Finishes a dialog in the browser, which sends the browser back to the game.</summary>
    /// <param name="fields">What the dialog adds to the address.</param>
    /// <returns>What the browser shows then.</returns>
    public static string Finish(Uri dialog, string fields)
    {
        var query = HttpUtility.ParseQueryString(dialog.Query);
        string back = query["redirect_uri"]!, state = query["state"] is { } own ? $"&state={own}" : "";
        using var browser = new HttpClient();
        return browser.GetStringAsync($"{back}{(back.Contains('?') ? '&' : '?')}{fields}{state}").GetAwaiter().GetResult();
    }

    public void Dispose() => listener.Close();

    static JsonObject Error(string message, int subcode = 0) => new()
    {
        ["error"] = new JsonObject { ["message"] = message, ["code"] = 100, ["error_subcode"] = subcode },
    };

    async Task AnswerAll()
    {
        while (listener.IsListening)
        {
            HttpListenerContext call;
            try
            {
                call = await listener.GetContextAsync();
            }
            catch (Exception error) when (error is HttpListenerException or ObjectDisposedException)
            {
                return;
            }
            using var reader = new StreamReader(call.Request.InputStream);
            string body = await reader.ReadToEndAsync();
            Questions.Enqueue($"{call.Request.RawUrl} {body}");
            if (IsSilent)
            {
                call.Response.Abort();
                continue;
            }
            if (call.Request.Url!.AbsolutePath.StartsWith("/pictures/", StringComparison.Ordinal))
            {
                call.Response.Close(Portrait, willBlock: true);
                continue;
            }
            string path = call.Request.Url.AbsolutePath.Replace("/graph/", "");
            if (Distort?.Invoke(path) is { } distorted)
            {
                call.Response.Close(Encoding.UTF8.GetBytes(distorted), willBlock: true);
                continue;
            }
            var answer = Answer(
                path,
                call.Request.HttpMethod == "POST" ? HttpUtility.ParseQueryString(body) : call.Request.QueryString);
            if (answer.ContainsKey("error")) call.Response.StatusCode = 400;
            call.Response.Close(Encoding.UTF8.GetBytes(answer.ToJsonString()), willBlock: true);
        }
    }

    JsonObject Answer(string path, NameValueCollection fields)
    {
        string access = fields["access_token"] ?? "";
        return path switch
        {
            "device/login" => access == $"{App}|{ClientToken}" ? BeginLogin() : Error("Unknown application"),
            "device/login_status" => access == $"{App}|{ClientToken}" ? FindLogin(fields["code"]!) : Error("Unknown application"),
            "me" => tokens.TryGetValue(access, out var me)
                ? new() { ["id"] = me.User, ["name"] = $"Somebody {me.User}" } : Error("Invalid token"),
            "me/invitable_friends" => InvitableFriends is { } friends
                ? new() { ["data"] = friends.DeepClone() } : Error("Unknown path components: /invitable_friends"),
            _ => access == $"{App}|{Secret}" ? AnswerServer(path, fields) : Error("Unsupported get request"),
        };
    }

    JsonObject BeginLogin()
    {
        string code = $"CODE{Interlocked.Increment(ref last)}";
        return new()
        {
            ["code"] = $"long-{code}",
            ["user_code"] = code,
            ["verification_uri"] = Address + "/device",
            ["expires_in"] = 420,
            ["interval"] = 5,
        };
    }

    JsonObject FindLogin(string code)
    {
        if (!logins.TryGetValue(code.Replace("long-", ""), out string? user)) return Error("Not yet", 1349174);
        return user.Length == 0 ? Error("Declined", 1349173) : new() { ["access_token"] = IssueToken(user), ["expires_in"] = 5184000 };
    }

    JsonObject AnswerServer(string path, NameValueCollection fields)
    {
        if (path == "debug_token")
        {
            return new()
            {
                ["data"] = tokens.TryGetValue(fields["input_token"]!, out var token)
                    ? new JsonObject { ["app_id"] = token.App, ["is_valid"] = true, ["user_id"] = token.User }
                    : new JsonObject { ["is_valid"] = false, ["error"] = new JsonObject { ["message"] = "Invalid token" } },
            };
        }
        if (invitations.TryGetValue(path, out string? from))
        {
            return new()
            {
                ["id"] = path,
                ["from"] = new JsonObject { ["id"] = from },
                ["to"] = new JsonObject { ["id"] = path.Split('_')[1] },
            };
        }
        return HasBusiness && fields["fields"] == "token_for_business"
            ? new() { ["id"] = path, ["token_for_business"] = $"business-{path}" } : Error("Unsupported get request");
    }
}
