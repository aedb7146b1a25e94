using System.Text.Json.Nodes;
using Zorvanta.Contract.Account;

namespace Zorvanta.Game.Account;

/// <summary>Gives access to Facebook's log-in, its Graph API and its dialogs. Each callback is called exactly once.</summary>
public interface IFacebookClient
{
    string GraphApiVersion { get; }

    bool IsInitialized { get; }

    /// <summary>Sets the Facebook application to use, or none. Logs the current player out.</summary>
    void Init(FacebookApplication? application);

    bool IsLoggedIn { get; }

    /// <summary>The token of the player who is logged in, or an empty string.</summary>
    string AccessToken { get; }

    /// <summary>Lets the player log in. If they are logged in already, they can choose another profile.</summary>
    void LogInWithReadPermissions(IEnumerable<string> permissions, Action<FacebookAnswer> answered);

    /// <summary>Requests a path of the Graph API. If it is refused, the answer has the field "error".</summary>
    void Graph(string path, Action<JsonObject> answered);

    /// <summary>Invites people in Facebook's own dialog, where the player chooses them if no recipients are given.</summary>
    void AppRequest(string message, string title, IEnumerable<string> recipients, Action<FacebookRequestAnswer> answered);

    /// <summary>Opens Facebook's dialog in which the player can share a link.</summary>
    void ShareLink(Uri link, Action<FacebookAnswer> answered);
}
