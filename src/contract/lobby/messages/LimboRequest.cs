using Zorvanta.Protocol;

namespace Zorvanta.Contract.Lobby;

/// <summary>
/// The body of <see cref="ExtensionRequestTypes.LIMBO"/>: the names of the options that the player accepts. An empty list accepts
/// all.
/// </summary>
public sealed class LimboRequest
{
    [SfsConvert("modeA")] public List<string> GameModesA { get; set; } = [];
    [SfsConvert("playersModes")] public List<string> PlayersModes { get; set; } = [];
    [SfsConvert("venue")] public string Venue { get; set; } = "";
}
