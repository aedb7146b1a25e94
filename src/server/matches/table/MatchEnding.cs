using Zorvanta.Contract.Match;

namespace Zorvanta.Server.Matches;

/// <summary>The end of a match: how it ended, and which players stayed until then.</summary>
/// <param name="tell">Called once, when the match has ended.</param>
sealed class MatchEnding(MatchSeats seats, Action tell)
{
    /// <summary>Null while the match runs.</summary>
    public MatchResult? Result { get; private set; }

    /// <summary>Why the match ended without a decisive shot: one of the values of <see cref="MatchEndedResponse"/>.</summary>
    public string Reason { get; private set; } = "";

    public void Decide(MatchResult result, string reason = "")
    {
        (Result, Reason) = (result, reason);
        foreach (var seat in seats.All)
            seat.HasStayed = result.First.Contains(seat) || seat.IsHouse || (!seat.HasLeft && seats.SessionOf(seat) != null);
        tell();
    }
}
