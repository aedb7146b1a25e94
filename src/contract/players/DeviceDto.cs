using System.Text.Json.Serialization;

namespace Zorvanta.Contract.Players;

/// <summary>The kind of device that a player uses, such as "androidPhone".</summary>
public sealed class DeviceDto
{
    [JsonPropertyName("type")] public string? Type { get; set; }
}
