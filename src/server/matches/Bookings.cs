using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Logging;
using Zorvanta.Contract.Match;
using Zorvanta.Server.Players;

namespace Zorvanta.Server.Matches;

/// <summary>
/// Writes matches down as they begin and end, also with a full disk: then none begins, and who has won gets his coins as soon
/// as there is room.
/// </summary>
sealed class Bookings(MatchBook book, PlayerRecords players, TimeProvider time, ILogger log) : IFeature
{
    static readonly TimeSpan TimeBetweenTries = TimeSpan.FromSeconds(10);

    readonly GivenMatches givenMatches = new(time);
    readonly List<Booking> late = [];
    long lastTry;

    /// <summary>The record of a new match; null, and nothing has changed, when it can't be written or somebody can't pay.</summary>
    public MatchDto? Open(string zone, Venue venue, string mode, IReadOnlyList<MatchSeat> seats)
    {
        try
        {
            return book.Open(zone, venue, mode, seats);
        }
        catch (SqliteException error)
        {
            log.LogError(error, "No match can begin");
            return null;
        }
    }

    public void Close(RunningMatch match)
    {
        if (givenMatches.IsOneTooMany(match)) Cancel(match);
        else Book(new(match, book.Close));
    }

    /// <summary>The match costs nobody anything.</summary>
    public void Cancel(RunningMatch match) => Book(new(match, book.Cancel));

    public void Advance()
    {
        if (late.Count == 0 || time.GetElapsedTime(lastTry) < TimeBetweenTries) return;
        lastTry = time.GetTimestamp();
        foreach (var booking in late.ToArray())
        {
            if (!TryBook(booking)) return;
            late.Remove(booking);
            foreach (var seat in booking.Match.Seats) players.Tell(seat.Account);
        }
    }

    void Book(Booking booking)
    {
        if (!TryBook(booking)) late.Add(booking);
    }

    bool TryBook(Booking booking)
    {
        try
        {
            booking.Write(booking.Match);
            return booking.Match.IsBooked = true;
        }
        catch (SqliteException error)
        {
            log.LogError(error, "Match {Match} can't be booked; this is tried again until it can", booking.Match.Id);
            return false;
        }
    }

    sealed record Booking(RunningMatch Match, Action<RunningMatch> Write);
}
