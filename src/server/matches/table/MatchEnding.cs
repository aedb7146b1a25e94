using Zorvanta.Contract.Match;

namespace Zorvanta.Server.Matches;

/// <summary>How a match ends: by what its table says, or by who has stayed.</summary>
/// <param name="tell">Called once, when it has ended.</param>
sealed class MatchEnding(MatchSeats seats, Action tell)
{
    MatchResult? tableResult;

    /// <summary>None while the match runs.</summary>
    public MatchResult? Result { get; private set; }

    /// <summary>Why it ended, when no shot has decided it: one of <see cref="MatchEndedResponse"/>.</summary>
    public string Reason { get; private set; } = "";

    /// <summary>Whether a game tells what has happened here.</summary>
    public bool IsTrue(MatchResultRequest told) => Result?.Matches(told) == true || tableResult?.Matches(told) == true;

    /// <summary>The last shot has been played. A win that the computer has played for one of two goes to the other.</summary>
    public void DecideByTable(MatchResult result)
    {
        tableResult = result;
        MatchSeat[] own = [.. seats.All.Where(seat => !seat.IsPlayedByComputer)];
        if (own.Length != 1 || own.SequenceEqual(result.First)) Decide(result);
        else Decide(new(own, [seats.Opposite(own[0])]), MatchEndedResponse.COMPUTER_PLAYED);
    }

    /// <param name="result">What the table says, or what both have agreed on.</param>
    public void Decide(MatchResult result, string reason = "")
    {
        Reason = reason;
        // A player who is away at the end, and for whom the computer made the last shot, has lost.
        MatchSeat[] stayed = [.. seats.All.Where(seat => !seat.IsReplaced || seats.SessionOf(seat) != null)];
        if (stayed.Length == seats.All.Count || stayed.SequenceEqual(result.First)) End(result, stayed);
        else DecideFor(stayed);
    }

    /// <summary>Whoever hasn't stayed has lost.</summary>
    public void DecideFor(IReadOnlyList<MatchSeat> stayed)
    {
        Reason = MatchEndedResponse.PLAYER_LEFT;
        End(new(stayed, [.. seats.All.Where(seat => !stayed.Contains(seat))]), stayed);
    }

    void End(MatchResult result, IReadOnlyList<MatchSeat> stayed)
    {
        Result = result;
        foreach (var seat in stayed) seat.HasStayed = true;
        tell();
    }
}
