using System.Text.Json.Serialization;

namespace Zorvanta.Contract.Players;

/// <summary>A device inside a player's record, such as "androidPhone".</summary>
public sealed class DeviceDto
{
    [JsonPropertyName("type")] public string? Type { get; set; }
}
