using Zorvanta.Contract;
using Zorvanta.Contract.Account;

namespace Zorvanta.Game.Kernel;

/// <summary>The settings from the settings file and the command line. The defaults are enough to play.</summary>
public sealed record GameSettings
{
    /// <summary>The game kind: "car" carambole, "ba8" 8-ball, "ba9" 9-ball.</summary>
    public string Zone { get; init; } = GameZone.Carambole;

    /// <summary>The game server's host; the server inside the program when empty.</summary>
    public string ServerName { get; init; } = "";

    public int ServerPort { get; init; } = ServerPorts.Games;

    /// <summary>The web address of the help pages; none when empty.</summary>
    public string HelpPages { get; init; } = "";

    /// <summary>The web address of the pictures that the operator has replaced; the game server's address when empty.</summary>
    public string AssetsBundleUrl { get; init; } = "";

    /// <summary>
    /// The web address of a service that returns the country of its caller. When empty, the country comes from the system's
    /// settings.
    /// </summary>
    public string GeoLocation { get; init; } = "";

    /// <summary>The folder for everything that the game stores.</summary>
    public string DataFolder { get; init; } = OwnFiles.Home;

    /// <summary>The language at the start, as a name or a locale; the system's when empty.</summary>
    public string Language { get; init; } = "";

    /// <summary>The first scene after the log-in, for development; the lobby when empty.</summary>
    public string FirstScene { get; init; } = "";

    /// <summary>The web page where players find a newer version and rate the game; none when empty.</summary>
    public string StorePage { get; init; } = "";

    /// <summary>The web page with the privacy policy; none when empty.</summary>
    public string PrivacyPage { get; init; } = "";

    /// <summary>The web page with the terms and conditions; none when empty.</summary>
    public string TermsPage { get; init; } = "";

    /// <summary>
    /// The web address of Facebook's Graph API. The player's token is sent there, so a game server must not be able to change it.
    /// </summary>
    public string FacebookGraph { get; init; } = FacebookSites.Graph;

    /// <summary>The web address of Facebook's dialogs, which open in the browser.</summary>
    public string FacebookDialogs { get; init; } = FacebookSites.Dialogs;

    /// <summary>Whether the player uses a touch screen instead of a mouse.</summary>
    public bool TouchScreen { get; init; }

    /// <summary>The user names of the players who may open the developer console.</summary>
    public IReadOnlyList<string> DeveloperAccounts { get; init; } = [];

    /// <summary>The server on which everyone may open the developer console; none when empty.</summary>
    public string DeveloperServerName { get; init; } = "";

    /// <summary>Whether a player may use the developer tools.</summary>
    public bool IsDeveloper(string? username) =>
        DeveloperAccounts.Contains(username, StringComparer.OrdinalIgnoreCase)
        || DeveloperServerName.Length > 0 && DeveloperServerName == ServerName;
}
