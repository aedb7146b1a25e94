using Zorvanta.Game.Players;

namespace Zorvanta.Game.Match;

/// <summary>Who came first in a match, and who second. When everybody is first, it is a draw.</summary>
public sealed record MatchResult(IReadOnlyList<GamePlayer> FirstPositionPlayers, IReadOnlyList<GamePlayer> SecondPositionPlayers)
{
    public bool IsDraw() => SecondPositionPlayers.Count == 0;
}
