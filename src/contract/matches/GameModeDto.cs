using System.Text.Json.Serialization;

namespace Zorvanta.Contract.Matches;

/// <summary>A game mode or a players mode inside a match's record; only a players mode has a number of players.</summary>
public sealed class GameModeDto
{
    public const int NON_PLAYERS = 0;

    [JsonPropertyName("name")] public string Name { get; set; } = "";
    [JsonPropertyName("numberOfPlayers")] public int NumberOfPlayers { get; set; } = NON_PLAYERS;
}
