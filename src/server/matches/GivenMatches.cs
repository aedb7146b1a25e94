namespace Zorvanta.Server.Matches;

/// <summary>
/// Counts the matches that players give up within the first minute. Between friends this happens now and then, for example when a
/// connection breaks. Accounts that feed coins to another one do it all day; so after a few such matches between the same two
/// players, the stakes are returned.
/// </summary>
sealed class GivenMatches(TimeProvider time)
{
    /// <summary>How many such matches a player may lose to the same opponent in a day.</summary>
    const int MostADay = 5;

    static readonly TimeSpan FirstMinute = TimeSpan.FromMinutes(1);

    /// <summary>Today's matches. The number of entries is limited by the stakes that players have to pay.</summary>
    readonly Dictionary<(long Loser, long Winner), int> counts = [];
    int day;

    /// <summary>Counts a match that has just ended. Returns true when its stakes must be returned.</summary>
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
