using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Logging;
using Zorvanta.Contract.Match;
using Zorvanta.Server.Players;

namespace Zorvanta.Server.Matches;

/// <summary>
/// Records matches when they begin and end, and copes with a full disk: new matches don't begin then, and winners get their coins
/// as soon as there is space again.
/// </summary>
sealed class Bookings(MatchBook book, PlayerRecords players, TimeProvider time, ILogger log) : IFeature
{
    static readonly TimeSpan TimeBetweenTries = TimeSpan.FromSeconds(10);

    readonly GivenMatches givenMatches = new(time);
    readonly List<Booking> late = [];
    long lastTry;

    /// <summary>
    /// Returns the record of a new match, or null if it can't be written or a player can't pay. Nothing has changed then.
    /// </summary>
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

    /// <summary>Returns the stakes to the players.</summary>
    public void Cancel(RunningMatch match) => Book(new(match, book.Cancel));

    public void Advance()
    {
        if (late.Count == 0 || time.GetElapsedTime(lastTry) < TimeBetweenTries) return;
        lastTry = time.GetTimestamp();
        BookLate();
    }

    public void Stop() => BookLate();

    void BookLate()
    {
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
            log.LogError(error, "Match {Match} can't be booked; it will be tried again", booking.Match.Id);
            return false;
        }
    }

    sealed record Booking(RunningMatch Match, Action<RunningMatch> Write);
}
