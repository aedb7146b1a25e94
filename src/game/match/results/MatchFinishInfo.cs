using Zorvanta.Contract.Match;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Match;

/// <summary>A finished match and its result.</summary>
public sealed record MatchFinishInfo(MatchResult MatchResult, AbstractMatch Match)
{
    /// <summary>Why the match ended as it did, in one sentence; empty when there is nothing to say.</summary>
    public string Reason { get; init; } = "";

    /// <summary>What the server has booked; null for an offline match.</summary>
    public MatchEndedResponse? Booked { get; init; }

    /// <summary>Whether a player has won. After a draw nobody has.</summary>
    public bool HasWon(Player? player) =>
        !MatchResult.IsDraw() && MatchResult.FirstPositionPlayers.Any(first => first.Is(player));

    /// <summary>
    /// Returns what a player has earned in the match. The coins are known for the player at this computer only.
    /// </summary>
    public (int Coins, int Points) GetEarnings(Player player)
    {
        if (Booked == null || Match.SeatOf(player) is not { } seat) return (0, 0);
        int place = Booked.FirstPositionNames.Concat(Booked.SecondPositionNames).ToList().IndexOf(seat.Username);
        return place < 0 ? (0, 0) : (Booked.Coins, Booked.Points.ElementAtOrDefault(place));
    }
}
