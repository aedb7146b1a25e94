using Zorvanta.Contract.Match;

namespace Zorvanta.Server.Matches;

/// <summary>How a match ended. In a draw all players are first.</summary>
sealed record MatchResult(IReadOnlyList<MatchSeat> First, IReadOnlyList<MatchSeat> Second)
{
    public bool IsDraw => Second.Count == 0;

    /// <summary>Whether a client reports the same result.</summary>
    public bool Matches(MatchResultRequest told) =>
        IsSame(First, told.FirstPositionNames) && IsSame(Second, told.SecondPositionNames)
        && told.ThirdPositionNames.Count + told.FourthPositionNames.Count == 0;

    public MatchResultDto ToRecord() => new()
    {
        firstPositionNames = [.. First.Select(seat => seat.Name)],
        firstPositionIds = [.. First.Select(seat => $"{seat.Account}")],
        secondPositionNames = [.. Second.Select(seat => seat.Name)],
        status = "finished",
    };

    public override string ToString() => IsDraw ? "a draw" : $"{Names(First)} before {Names(Second)}";

    static string Names(IReadOnlyList<MatchSeat> seats) => string.Join(" and ", seats.Select(seat => seat.Name));

    static bool IsSame(IReadOnlyList<MatchSeat> seats, List<string> names) =>
        names.Count == seats.Count && seats.All(seat => names.Contains(seat.Name));
}
