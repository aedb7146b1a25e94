using Zorvanta.Protocol;

namespace Zorvanta.Contract.Chat;

/// <summary>The common part of the messages that carry a challenge, from the client and from the server.</summary>
public abstract class ChallengeMessage
{
    public const string DEFAULT = "default", CUSTOM = "custom", REMATCH = "rematch";

    [SfsConvert("a")] public string Id { get; set; } = "";

    /// <summary>An empty name stands for a free seat.</summary>
    [SfsConvert("b")] public List<string> PlayerNames { get; set; } = [];
    [SfsConvert("c")] public string Venue { get; set; } = "";

    /// <summary>The game modes, then the players mode.</summary>
    [SfsConvert("d")] public List<string> GameModes { get; set; } = [];

    /// <summary>Whether the server may fill a free seat with a player who wasn't invited.</summary>
    [SfsConvert("e")] public bool AllowReplacePlayers { get; set; }

    /// <summary>One of the constants above.</summary>
    [SfsConvert("f")] public string Type { get; set; } = "";

    /// <summary>The ids of the same players. If it is empty, the names count.</summary>
    [SfsConvert("i")] public List<string> PlayerIds { get; set; } = [];
}
