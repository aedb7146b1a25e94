namespace Zorvanta.Game.Match;

/// <summary>A snapshot of a match, from which another device can go on.</summary>
public interface IMatchStatus
{
    string? turnPlayerName { get; set; }
}
