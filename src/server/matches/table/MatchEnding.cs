using Zorvanta.Contract.Match;

namespace Zorvanta.Server.Matches;

/// <summary>Decides how a match ends: by the result at the table, or by which players stayed.</summary>
/// <param name="tell">Called once, when the match has ended.</param>
sealed class MatchEnding(MatchSeats seats, Action tell)
{
    MatchResult? tableResult;

    /// <summary>Null while the match runs.</summary>
    public MatchResult? Result { get; private set; }

    /// <summary>Why the match ended without a decisive shot: one of the values of <see cref="MatchEndedResponse"/>.</summary>
    public string Reason { get; private set; } = "";

    /// <summary>Whether the result that a client reports is the real one.</summary>
    public bool IsTrue(MatchResultRequest told) => Result?.Matches(told) == true || tableResult?.Matches(told) == true;

    /// <summary>
    /// Ends the match after the last shot. If the computer replaced one of the two players and didn't lose, the other player
    /// wins.
    /// </summary>
    public void DecideByTable(MatchResult result)
    {
        tableResult = result;
        MatchSeat[] own = [.. seats.All.Where(seat => !seat.IsPlayedByComputer)];
        if (own.Length != 1 || own.SequenceEqual(result.First)) Decide(result);
        else Decide(new(own, [seats.Opposite(own[0])]), MatchEndedResponse.COMPUTER_PLAYED);
    }

    /// <param name="result">The result at the table, or the draw that both players agreed on.</param>
    public void Decide(MatchResult result, string reason = "")
    {
        Reason = reason;
        // A player who is away at the end, and for whom the computer made the last shot, has lost.
        MatchSeat[] stayed = [.. seats.All.Where(seat => !seat.IsReplaced || seats.SessionOf(seat) != null)];
        if (stayed.Length == seats.All.Count || stayed.SequenceEqual(result.First)) End(result, stayed);
        else DecideFor(stayed, tableResult == null ? MatchEndedResponse.PLAYER_LEFT : MatchEndedResponse.PLAYER_AWAY);
    }

    /// <summary>Ends the match with a loss for all players who didn't stay.</summary>
    public void DecideFor(IReadOnlyList<MatchSeat> stayed, string reason = MatchEndedResponse.PLAYER_LEFT)
    {
        Reason = reason;
        End(new(stayed, [.. seats.All.Where(seat => !stayed.Contains(seat))]), stayed);
    }

    void End(MatchResult result, IReadOnlyList<MatchSeat> stayed)
    {
        Result = result;
        foreach (var seat in stayed) seat.HasStayed = true;
        tell();
    }
}
