using Zorvanta.Contract;

namespace Zorvanta.Game.Kernel;

/// <summary>What a build or a command line decides about the game. The defaults play a first game.</summary>
public sealed record GameSettings
{
    /// <summary>The game kind: "car" carambole, "ba8" 8-ball, "ba9" 9-ball.</summary>
    public string Zone { get; init; } = GameZone.Carambole;

    /// <summary>The game server's host; the server inside the program when empty.</summary>
    public string ServerName { get; init; } = "";

    public int ServerPort { get; init; } = ServerPorts.Games;

    /// <summary>The address of the game's own pages on the web, which help players; none when empty.</summary>
    public string HelpPages { get; init; } = "";

    /// <summary>The web address of the pictures that the house has changed; the game server's own when empty.</summary>
    public string AssetsBundleUrl { get; init; } = "";

    /// <summary>
    /// The web address of a service that tells in which country somebody is who asks; the system says it when empty.
    /// </summary>
    public string GeoLocation { get; init; } = "";

    /// <summary>The folder for what stays on this device.</summary>
    public string DataFolder { get; init; } = OwnFiles.Home;

    /// <summary>The language to begin with, as a name or a locale; the system's when empty.</summary>
    public string Language { get; init; } = "";

    /// <summary>The scene to begin with, for development; home when empty.</summary>
    public string FirstScene { get; init; } = "";

    /// <summary>The web page where players find a newer version and rate the game; none when empty.</summary>
    public string StorePage { get; init; } = "";

    /// <summary>The web page with the privacy policy; none when empty.</summary>
    public string PrivacyPage { get; init; } = "";

    /// <summary>The web page with the terms and conditions; none when empty.</summary>
    public string TermsPage { get; init; } = "";

    /// <summary>The web address of Facebook's graph. No server decides it: the player's token is sent there.</summary>
    public string FacebookGraph { get; init; } = "https://graph.facebook.com/v21.0";

    /// <summary>The web address of Facebook's dialogs, which open in the browser.</summary>
    public string FacebookDialogs { get; init; } = "https://www.facebook.com/v21.0/dialog";

    /// <summary>A touch screen takes the mouse's place.</summary>
    public bool TouchScreen { get; init; }

    /// <summary>The players, by user name, who may open the developer console.</summary>
    public IReadOnlyList<string> DeveloperAccounts { get; init; } = [];

    /// <summary>The server on which everyone may open the developer console; none when empty.</summary>
    public string DeveloperServerName { get; init; } = "";

    /// <summary>Whether the developers' tools are there for a player.</summary>
    public bool IsDeveloper(string? username) =>
        DeveloperAccounts.Contains(username, StringComparer.OrdinalIgnoreCase)
        || DeveloperServerName.Length > 0 && DeveloperServerName == ServerName;
}
