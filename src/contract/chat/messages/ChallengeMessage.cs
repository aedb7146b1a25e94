using Zorvanta.Protocol;

namespace Zorvanta.Contract.Chat;

/// <summary>A challenge as it travels, whoever sends it.</summary>
public abstract class ChallengeMessage
{
    public const string DEFAULT = "default", CUSTOM = "custom", REMATCH = "rematch";

    [SfsConvert("a")] public string Id { get; set; } = "";

    /// <summary>An empty name is a free seat.</summary>
    [SfsConvert("b")] public List<string> PlayerNames { get; set; } = [];
    [SfsConvert("c")] public string Venue { get; set; } = "";

    /// <summary>The game modes, then the players mode.</summary>
    [SfsConvert("d")] public List<string> GameModes { get; set; } = [];

    /// <summary>The server may give a free seat to somebody whom nobody has invited.</summary>
    [SfsConvert("e")] public bool AllowReplacePlayers { get; set; }

    /// <summary>One of the constants above.</summary>
    [SfsConvert("f")] public string Type { get; set; } = "";

    /// <summary>The same players as the names, by their ids; without them the names say who is meant.</summary>
    [SfsConvert("i")] public List<string> PlayerIds { get; set; } = [];
}
