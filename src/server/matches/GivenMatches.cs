namespace Zorvanta.Server.Matches;

/// <summary>
/// Matches that somebody gives up in their first minute. To friends this happens now and then: a line breaks, the telephone
/// rings. Accounts that feed another one do it all day long, so that it moves no more coins after the first few times.
/// </summary>
sealed class GivenMatches(TimeProvider time)
{
    /// <summary>What one player may give another in a day.</summary>
    const int MostADay = 5;

    static readonly TimeSpan FirstMinute = TimeSpan.FromMinutes(1);

    /// <summary>Today's. Each pair has paid for its place here.</summary>
    readonly Dictionary<(long Loser, long Winner), int> counts = [];
    int day;

    /// <summary>Counts a match that has just ended. True when its coins must stay where they were.</summary>
    public bool IsOneTooMany(RunningMatch match)
    {
        if (match.Age > FirstMinute || match.Seats.Any(seat => seat.IsHouse)
            || match.Seats.FirstOrDefault(seat => seat.HasLeft) is not { } loser)
        {
            return false;
        }
        if (day != time.Today) counts.Clear();
        day = time.Today;
        var pair = (loser.Account, match.Seats.First(seat => seat != loser).Account);
        counts[pair] = counts.GetValueOrDefault(pair) + 1;
        return counts[pair] > MostADay;
    }
}
