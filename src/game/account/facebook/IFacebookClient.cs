using System.Text.Json.Nodes;
using Zorvanta.Contract.Account;

namespace Zorvanta.Game.Account;

/// <summary>Facebook itself: its log-in, its graph and its dialogs. Each question is answered exactly once.</summary>
public interface IFacebookClient
{
    string GraphApiVersion { get; }

    bool IsInitialized { get; }

    /// <summary>Speaks for this application from now on, or for none. Whoever was logged in is forgotten.</summary>
    void Init(FacebookApplication? application);

    bool IsLoggedIn { get; }

    /// <summary>Of the player who is logged in; empty without one.</summary>
    string AccessToken { get; }

    /// <summary>Lets the player log in, also if they are logged in already: it may be with another profile this time.</summary>
    void LogInWithReadPermissions(IEnumerable<string> permissions, Action<FacebookAnswer> answered);

    /// <summary>Gets what the graph has at a path. A refusal is an answer with the field "error".</summary>
    void Graph(string path, Action<JsonObject> answered);

    /// <summary>Invites people in Facebook's own dialog, where the player chooses them if no recipients are given.</summary>
    void AppRequest(string message, string title, IEnumerable<string> recipients, Action<FacebookRequestAnswer> answered);

    /// <summary>Opens Facebook's dialog in which the player can share a link.</summary>
    void ShareLink(Uri link, Action<FacebookAnswer> answered);
}
