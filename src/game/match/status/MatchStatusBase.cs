using Zorvanta.Protocol;

namespace Zorvanta.Game.Match;

/// <summary>What every game's snapshot holds; the game adds its table.</summary>
public abstract class MatchStatusBase : IMatchStatus
{
    [SfsConvert("B")] public string? turnPlayerName { get; set; }
}
