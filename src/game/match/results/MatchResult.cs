using Zorvanta.Game.Players;

namespace Zorvanta.Game.Match;

/// <summary>The players in first and in second place. If all are first, the match is a draw.</summary>
public sealed record MatchResult(IReadOnlyList<GamePlayer> FirstPositionPlayers, IReadOnlyList<GamePlayer> SecondPositionPlayers)
{
    public bool IsDraw() => SecondPositionPlayers.Count == 0;
}
