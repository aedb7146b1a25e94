using Microsoft.Extensions.Configuration;
using Zorvanta.Contract;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Desktop;

/// <summary>Reads the settings from the settings file and the command line. The command line takes precedence.</summary>
static class Settings
{
    const string FileName = "settings.json";

    static readonly string[] Languages =
        [LanguageType.EN, LanguageType.ES, LanguageType.FR, LanguageType.PT,
        LanguageType.ENGLISH, LanguageType.SPANISH, LanguageType.FRENCH, LanguageType.PORTUGUESE];

    static readonly Dictionary<string, Setting> Known = new(StringComparer.OrdinalIgnoreCase)
    {
        ["zone"] = new("the game: car (carambole), ba8 (8-ball) or ba9 (9-ball); without it, the one played last",
            (settings, value) => settings with { Zone = OneOf("zone", value, [.. GameZone.All]) }),
        ["server"] = new("the game server, as HOST or HOST:PORT; without one, a server inside the program answers", ReadServer),
        ["language"] = new("en, es, fr or pt; without it, the system's language",
            (settings, value) => settings with { Language = OneOf("language", value, Languages) }),
        ["data"] = new("the folder for this player's data",
            (settings, value) => settings with { DataFolder = Folder("data", value) }),
        ["touch"] = new("true for a touch screen: a finger turns the cue, the bar shoots",
            (settings, value) => settings with { TouchScreen = OneOf("touch", value, "true", "false") == "true" }),
        ["scene"] = new("the scene to begin with, such as Gallery", (settings, value) => settings with { FirstScene = value }),
        ["help-pages"] = new("the web address of the pages on lost connections and forgotten passwords",
            (settings, value) => settings with { HelpPages = WebAddress("help-pages", value) }),
        ["assets"] = new("the web address of the operator's own pictures; without it, they come from the game server",
            (settings, value) => settings with { AssetsBundleUrl = WebAddress("assets", value) }),
        ["locate"] = new("the web address of a service that returns a new player's country; without it, the system's country is used",
            (settings, value) => settings with { GeoLocation = WebAddress("locate", value) }),
        ["store-page"] = new("the game's page in a store, for updates and ratings",
            (settings, value) => settings with { StorePage = WebAddress("store-page", value) }),
        ["privacy-page"] = new("the web page with the privacy policy",
            (settings, value) => settings with { PrivacyPage = WebAddress("privacy-page", value) }),
        ["terms-page"] = new("the web page with the terms and conditions",
            (settings, value) => settings with { TermsPage = WebAddress("terms-page", value) }),
        ["facebook-graph"] = new("the web address of Facebook's Graph API",
            (settings, value) => settings with { FacebookGraph = WebAddress("facebook-graph", value) }),
        ["facebook-dialogs"] = new("the web address of Facebook's dialogs in the browser",
            (settings, value) => settings with { FacebookDialogs = WebAddress("facebook-dialogs", value) }),
        ["developers"] = new("the accounts, with commas between them, that may open the developers' tools",
            (settings, value) => settings with { DeveloperAccounts = value.Split(',', StringSplitOptions.TrimEntries) }),
        ["developer-server"] = new("the name of a server on which everybody may open them",
            (settings, value) => settings with { DeveloperServerName = value }),
    };

    /// <summary>The help text for all settings, one per line.</summary>
    public static string Help =>
        string.Join(Environment.NewLine, Known.Select(setting => $"  --{setting.Key,-18}{setting.Value.Help}"));

    /// <exception cref="StartException">A setting is unknown or has an invalid value.</exception>
    public static GameSettings Read(string[] arguments)
    {
        var values = Load(arguments);
        if (arguments.FirstOrDefault(argument => !IsName(argument) && !IsValue(argument, arguments)) is { } stray)
            throw Unknown(stray);

        var settings = new GameSettings { Zone = "" };
        foreach (var (name, value) in values.AsEnumerable())
        {
            if (!Known.TryGetValue(name, out var setting)) throw Unknown(name);
            if (!string.IsNullOrWhiteSpace(value)) settings = setting.Apply(settings, value.Trim());
        }
        return settings.Zone.Length > 0 ? settings : settings with { Zone = LastGame.Find(settings.DataFolder) };
    }

    /// <summary>The chosen language, even if other settings are wrong; empty if there is none.</summary>
    public static string LanguageOf(string[] arguments)
    {
        try
        {
            return Load(arguments)["language"] ?? "";
        }
        catch (StartException)
        {
            return "";
        }
    }

    static IConfiguration Load(string[] arguments)
    {
        try
        {
            return new ConfigurationBuilder()
                .AddJsonFile(Path.Combine(AppContext.BaseDirectory, FileName), optional: true)
                .AddCommandLine(arguments)
                .Build();
        }
        catch (Exception error) when (error is InvalidDataException or FormatException)
        {
            string reason = $"{error.Message} {error.GetBaseException().Message}";
            throw new StartException(() => Trans.Vars(Trans.Start.wrong_file, ("reason", reason)));
        }
    }

    static StartException Unknown(string name) => new(() => Trans.Vars(
        Trans.Start.no_setting, ("setting", name), ("settings", string.Join(", ", Known.Keys))));

    static StartException Wrong(string name, string value, params string[] choices) => new(() => Trans.Vars(
        Trans.Start.wrong_value, ("setting", name), ("choices", string.Join(", ", choices)), ("value", value)));

    static bool IsName(string argument) => argument.StartsWith("--", StringComparison.Ordinal);

    static bool IsValue(string argument, string[] arguments)
    {
        int place = Array.IndexOf(arguments, argument);
        return place > 0 && IsName(arguments[place - 1]) && !arguments[place - 1].Contains('=');
    }

    static GameSettings ReadServer(GameSettings settings, string value)
    {
        int colon = value.LastIndexOf(':');
        if (colon < 0) return settings with { ServerName = value };
        if (!ushort.TryParse(value.AsSpan(colon + 1), out ushort port))
            throw Wrong("server", value, "HOST", "HOST:PORT");
        return settings with { ServerName = value[..colon], ServerPort = port };
    }

    static string Folder(string name, string value)
    {
        try
        {
            return Directory.CreateDirectory(value).FullName;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw new StartException(() => Trans.Vars(Trans.Start.wrong_folder, ("folder", value), ("setting", name)));
        }
    }

    static string WebAddress(string name, string value) =>
        Uri.TryCreate(value, UriKind.Absolute, out var address) && address.Scheme is "http" or "https"
            ? value : throw Wrong(name, value, "http://…", "https://…");

    static string OneOf(string name, string value, params string[] choices) =>
        choices.Contains(value) ? value : throw Wrong(name, value, choices);

    sealed record Setting(string Help, Func<GameSettings, string, GameSettings> Apply);
}
