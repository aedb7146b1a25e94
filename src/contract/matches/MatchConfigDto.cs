using System.Text.Json.Serialization;

namespace Zorvanta.Contract.Matches;

/// <summary>How a recorded match was set up: first the players mode, then its one to three game modes.</summary>
public sealed class MatchConfigDto
{
    [JsonPropertyName("modes")] public List<GameModeDto> Modes { get; set; } = [];
}
