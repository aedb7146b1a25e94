using Microsoft.Extensions.Configuration;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Desktop;

/// <summary>Reads what the settings file and, over it, the command line decide.</summary>
static class Settings
{
    const string FileName = "settings.json";

    static readonly string[] Zones = [GameZone.Carambole, GameZone.EightBall, GameZone.NineBall];

    static readonly string[] Languages =
        [LanguageType.EN, LanguageType.ES, LanguageType.FR, LanguageType.PT,
        LanguageType.ENGLISH, LanguageType.SPANISH, LanguageType.FRENCH, LanguageType.PORTUGUESE];

    static readonly Dictionary<string, Func<GameSettings, string, GameSettings>> Known = new(StringComparer.OrdinalIgnoreCase)
    {
        ["zone"] = (settings, value) => settings with { Zone = OneOf("zone", value, Zones) },
        ["server"] = ReadServer,
        ["scene"] = (settings, value) => settings with { FirstScene = value },
        ["language"] = (settings, value) => settings with { Language = OneOf("language", value, Languages) },
        ["data"] = (settings, value) => settings with { DataFolder = Folder("data", value) },
        ["bundles"] = (settings, value) => settings with { AssetsBundleUrl = value },
        ["store-page"] = (settings, value) => settings with { StorePage = value },
        ["touch"] = (settings, value) => settings with { TouchScreen = OneOf("touch", value, "true", "false") == "true" },
        ["developers"] = (settings, value) =>
            settings with { DeveloperAccounts = value.Split(',', StringSplitOptions.TrimEntries) },
        ["developer-server"] = (settings, value) => settings with { DeveloperServerName = value },
    };

    static string Choices => $"The settings are --{string.Join(", --", Known.Keys)}.";

    /// <exception cref="StartException">A setting is unknown or has a value that it can't have.</exception>
    public static GameSettings Read(string[] arguments)
    {
        IConfiguration values;
        try
        {
            values = new ConfigurationBuilder()
                .AddJsonFile(Path.Combine(AppContext.BaseDirectory, FileName), optional: true)
                .AddCommandLine(arguments)
                .Build();
        }
        catch (Exception error) when (error is InvalidDataException or FormatException)
        {
            throw new StartException($"{error.Message} {error.GetBaseException().Message}");
        }
        if (arguments.FirstOrDefault(argument => !IsName(argument) && !IsValue(argument, arguments)) is { } stray)
            throw new StartException($"\"{stray}\" is no setting. {Choices}");

        var settings = new GameSettings();
        foreach (var (name, value) in values.AsEnumerable())
        {
            if (!Known.TryGetValue(name, out var apply)) throw new StartException($"There is no setting \"{name}\". {Choices}");
            if (!string.IsNullOrWhiteSpace(value)) settings = apply(settings, value.Trim());
        }
        return settings;
    }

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
            throw new StartException($"The setting \"server\" is HOST or HOST:PORT, not \"{value}\".");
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
            throw new StartException($"The setting \"{name}\" is a folder to write in; \"{value}\" can't be one.");
        }
    }

    static string OneOf(string name, string value, params string[] choices)
    {
        if (choices.Contains(value)) return value;
        string may = string.Join(" or ", choices.Select(choice => $"\"{choice}\""));
        throw new StartException($"The setting \"{name}\" is {may}, not \"{value}\".");
    }
}
