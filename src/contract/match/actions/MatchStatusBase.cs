using Zorvanta.Protocol;

namespace Zorvanta.Contract.Match;

/// <summary>A snapshot of a match, from which another device can go on; the game adds its table.</summary>
public abstract class MatchStatusBase
{
    [SfsConvert("B")] public string? turnPlayerName { get; set; }
}
