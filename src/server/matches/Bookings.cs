using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Logging;
using Zorvanta.Server.Players;

namespace Zorvanta.Server.Matches;

/// <summary>Books each match as it ends; or later, when the disk was full. Who has won then gets his coins as soon as can be.</summary>
sealed class LateBookings(MatchBook book, PlayerRecords players, TimeProvider time, ILogger log) : IFeature
{
    static readonly TimeSpan TimeBetweenTries = TimeSpan.FromSeconds(10);

    readonly List<RunningMatch> unbooked = [];
    long lastTry;

    public void Close(RunningMatch match)
    {
        if (!TryClose(match)) unbooked.Add(match);
    }

    public void Advance()
    {
        if (unbooked.Count == 0 || time.GetElapsedTime(lastTry) < TimeBetweenTries) return;
        lastTry = time.GetTimestamp();
        foreach (var match in unbooked.ToArray())
        {
            if (!TryClose(match)) return;
            unbooked.Remove(match);
            foreach (var seat in match.Seats) players.Tell(seat.Account);
        }
    }

    bool TryClose(RunningMatch match)
    {
        try
        {
            book.Close(match);
            return match.IsBooked = true;
        }
        catch (SqliteException error)
        {
            log.LogError(error, "Match {Match} can't be booked; this is tried again until it can", match.Id);
            return false;
        }
    }
}
