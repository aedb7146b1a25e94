using System.Collections.Specialized;
using System.Security.Cryptography;
using System.Text.Json.Nodes;
using Zorvanta.Contract.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Account;

/// <summary>
/// Connects the game to Facebook without a web page of its own. The player logs in and answers Facebook's dialogs in their
/// browser. Meanwhile the game shows a panel, and closing it cancels the action.
/// </summary>
public sealed class FacebookClient(
    GameSettings settings, ISFSConfig server, IHttpGateaway web, TaskWaiter tasks, IPanelLoader panels,
    ILoaderPanelLauncher loader, MyTimer timer, Log log) : IFacebookClient
{
    // Facebook's error codes while the player hasn't entered the code yet.
    const string NotYet = "1349174", AskedTooOften = "1349172", Declined = "1349173";

    /// <summary>Seconds between two requests, if Facebook doesn't say how long to wait.</summary>
    const int UsualInterval = 5;

    readonly FacebookGraph graph = new(settings, web, tasks, log);
    FacebookApplication? application;

    public string GraphApiVersion => new Uri(settings.FacebookGraph).Segments[^1];

    public bool IsInitialized => application != null;

    public bool IsLoggedIn => AccessToken.Length > 0;

    public string AccessToken { get; private set; } = "";

    public void Init(FacebookApplication? application) => (this.application, AccessToken) = (application, "");

    public void LogInWithReadPermissions(IEnumerable<string> permissions, Action<FacebookAnswer> answered)
    {
        string access = $"{application!.App}|{application.ClientToken}";
        loader.Show();
        graph.Post("device/login", new() { ["access_token"] = access, ["scope"] = string.Join(',', permissions) }, login =>
        {
            loader.Hide();
            string code = Text(login?["code"]);
            if (code.Length == 0)
            {
                answered(new(Error: ErrorOf(login)));
                return;
            }
            var panel = OpenPage(Text(login!["verification_uri"]), () => answered(new(IsCancelled: true)));
            if (panel == null) return;
            panel.ShowCode(Text(login["user_code"]), server.ServerName());
            int interval = int.TryParse(Text(login["interval"]), out int seconds) ? Math.Max(1, seconds) : UsualInterval;
            AskLater();

            void AskLater() => timer.SetTimeout(Ask, interval * 1000, persistent: true);

            void Ask()
            {
                if (panel.IsDone) return;
                graph.Post("device/login_status", new() { ["access_token"] = access, ["code"] = code }, status =>
                {
                    if (panel.IsDone) return;
                    string token = Text(status?["access_token"]), reason = Text((status?["error"] as JsonObject)?["error_subcode"]);
                    if (reason == AskedTooOften) interval += UsualInterval;
                    // Without an answer, the next request may succeed.
                    if (status == null || reason is NotYet or AskedTooOften)
                    {
                        AskLater();
                        return;
                    }
                    panel.Finish();
                    AccessToken = token;
                    answered(token.Length > 0 ? new() : new(IsCancelled: reason == Declined, ErrorOf(status)));
                });
            }
        });
    }

    public void Graph(string path, Action<JsonObject> answered) =>
        graph.Get(path, AccessToken, answer => answered(answer ?? new() { ["error"] = new JsonObject { ["message"] = "" } }));

    public void AppRequest(string message, string title, IEnumerable<string> recipients, Action<FacebookRequestAnswer> answered)
    {
        string state = CreateState();
        var fields = new Dictionary<string, string> { ["message"] = message, ["title"] = title, ["state"] = state };
        if (string.Join(',', recipients) is { Length: > 0 } to) fields["to"] = to;
        OpenDialog("apprequests", fields, state, "", answer => answered(new(
            answer == null, answer?["error_message"] ?? answer?["error_code"] ?? "", answer?["request"] ?? "",
            [.. (answer?.AllKeys ?? []).Where(key => key?.StartsWith("to[", StringComparison.Ordinal) == true)
                .Select(key => answer![key]!)])));
    }

    public void ShareLink(Uri link, Action<FacebookAnswer> answered)
    {
        string state = CreateState();
        OpenDialog("share", new() { ["href"] = link.AbsoluteUri }, state, $"?state={state}", answer =>
            answered(new(answer == null, answer?["error_message"] ?? "")));
    }

    /// <param name="wayBack">Appended to the address to which the dialog redirects at the end.</param>
    /// <param name="ended">Receives the dialog's answer, or null if the player has cancelled it.</param>
    void OpenDialog(
        string dialog, Dictionary<string, string> fields, string state, string wayBack, Action<NameValueCollection?> ended)
    {
        if (application == null)
        {
            ended(null);
            return;
        }
        var listener = new FacebookListener(state, Trans.Login.facebook_go_back);
        fields["app_id"] = application.App;
        fields["redirect_uri"] = listener.Address + wayBack;
        string query = string.Join('&', fields.Select(field => $"{field.Key}={Uri.EscapeDataString(field.Value)}"));
        var panel = OpenPage($"{settings.FacebookDialogs}/{dialog}?{query}", () =>
        {
            listener.Dispose();
            ended(null);
        });
        if (panel == null) return;
        tasks.Await(listener.Answer, task =>
        {
            if (panel.IsDone) return;
            panel.Finish();
            listener.Dispose();
            ended(task.IsCompletedSuccessfully ? task.Result : null);
        });
    }

    /// <returns>Null if the panel or the page can't be opened. Then <paramref name="givenUp"/> has been called.</returns>
    FacebookPageView? OpenPage(string address, Action givenUp)
    {
        bool isPage = Uri.TryCreate(address, UriKind.Absolute, out var page)
            && (page.Scheme == Uri.UriSchemeHttps || page.Scheme == Uri.UriSchemeHttp && page.IsLoopback);
        if (isPage && panels.IsReady)
        {
            loader.Hide();
            var panel = panels.Go<FacebookPageView>(new PopUpPanelLoaderModel(FacebookPageView.RESOURCES_NAME));
            panel.Open(page!, givenUp);
            return panel;
        }
        if (!isPage) log.Warning($"This page of Facebook is not opened: {address}");
        givenUp();
        return null;
    }

    /// <summary>Creates a random number that only one dialog gets, to recognise its answer.</summary>
    static string CreateState() => RandomNumberGenerator.GetHexString(32, lowercase: true);

    static string ErrorOf(JsonObject? answer) =>
        Text((answer?["error"] as JsonObject)?["message"]) is { Length: > 0 } message ? message : "Facebook doesn't answer.";

    static string Text(JsonNode? value) => value?.ToString() ?? "";
}
