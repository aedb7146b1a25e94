using Microsoft.Extensions.Logging;
using Zorvanta.Contract;

namespace Zorvanta.Server.Matches;

/// <summary>Watches the running matches: disconnects players who keep others waiting, and closes abandoned tables.</summary>
sealed class MatchCare : IFeature
{
    /// <summary>
    /// Each match is checked four times a second. The checks are spread over this many parts: with thousands of matches, doing
    /// them all at once would delay every answer.
    /// </summary>
    const int Parts = 25;

    static readonly TimeSpan TimeBetweenParts = TimeSpan.FromMilliseconds(10);

    /// <summary>After a longer pause the computer was asleep, so that nobody could play.</summary>
    static readonly TimeSpan LongestPause = TimeSpan.FromSeconds(10);

    /// <summary>
    /// How often clients are asked whether they are still connected. They give up a match after 18 seconds without a message.
    /// </summary>
    static readonly TimeSpan TimeBetweenCalls = TimeSpan.FromSeconds(5);

    /// <summary>Clients send something every few seconds. After this time without a message a player is disconnected.</summary>
    static readonly TimeSpan LongestSilence = TimeSpan.FromSeconds(20);

    /// <summary>How long clients may take to show the end of the match before the table is closed.</summary>
    static readonly TimeSpan LongestEnd = TimeSpan.FromMinutes(1);

    readonly MatchHall hall;
    readonly Bookings bookings;
    readonly MissedMatches missedMatches;
    readonly TimeProvider time;
    readonly ILogger log;
    long lastLook;
    int nextPart;

    public MatchCare(MatchHall hall, Bookings bookings, MissedMatches missedMatches, TimeProvider time, ILogger log)
    {
        (this.hall, this.bookings, this.missedMatches, this.time, this.log) = (hall, bookings, missedMatches, time, log);
        lastLook = time.GetTimestamp();
    }

    public void Advance()
    {
        ForEach(hall.Busy, match => match.TryFinishShot());
        var pause = time.GetElapsedTime(lastLook);
        if (pause < TimeBetweenParts) return;
        lastLook = time.GetTimestamp();
        if (pause > LongestPause)
            foreach (var match in hall.Matches) match.Clock.Restart();
        var (first, count) = (nextPart, (int)Math.Min(Parts, pause / TimeBetweenParts));
        nextPart = (first + count) % Parts;
        ForEach(hall.Matches.Where(match => (match.Room.Id + Parts - first) % Parts < count), LookAfter);
    }

    /// <summary>An error in one match must not stop the others.</summary>
    void ForEach(IEnumerable<RunningMatch> matches, Action<RunningMatch> work)
    {
        foreach (var match in matches.ToArray())
        {
            try
            {
                work(match);
            }
            catch (Exception error)
            {
                log.LogError(error, "Match {Match} can't go on", match.Id);
                if (match.IsOver) continue;
                foreach (var session in match.Room.Sessions.ToArray())
                    session.Disconnect(DisconnectionTypes.CONNECTION_CHECKER);
                Cancel(match);
            }
        }
    }

    void Cancel(RunningMatch match)
    {
        bookings.Cancel(match);
        hall.Close(match);
    }

    void LookAfter(RunningMatch match)
    {
        var sessions = match.Room.Sessions;
        if (match.IsOver)
        {
            if (match.Clock.Elapsed > LongestEnd || sessions.All(session => match.SeatOf(session).HasReported)) hall.Close(match);
            return;
        }
        if (sessions.Count > 0) match.NoteVisit();
        if (match.IsDeserted && match.IsInterrupted)
        {
            Cancel(match);
            return;
        }
        // The match waits for its players, or the server is still computing the last shot.
        if (match.Room.IsBusy || (sessions.Count == 0 && !match.IsDeserted)) return;
        match.PlayForAbsent();
        if (sessions.Any(session => time.GetElapsedTime(session.LastHeard) > LongestSilence)) EndSilence(sessions);
        if (!match.Room.IsBusy && match.Clock.IsOver && match.SessionOf(match.Table.TurnSeat) is { } late)
            SendAway(late, match);
        if (time.GetElapsedTime(match.LastCall) < TimeBetweenCalls) return;
        match.LastCall = time.GetTimestamp();
        match.Tell(ExtensionRequestTypes.REQUEST_CONNECTION_STATUS);
    }

    /// <summary>
    /// Disconnects the players who have fallen silent. If the server's own connection has broken, they were last heard a few
    /// seconds apart, and have to go at the same moment to get their stakes back.
    /// </summary>
    void EndSilence(IEnumerable<Session> sessions)
    {
        var limit = LongestSilence - TimeBetweenCalls;
        foreach (var session in sessions.Where(session => time.GetElapsedTime(session.LastHeard) > limit).ToArray())
            session.Disconnect(DisconnectionTypes.CONNECTION_CHECKER);
    }

    /// <summary>
    /// Disconnects a player who hasn't played in time, as their client may be stuck. They can reconnect and get the time for the
    /// turn again; the second time, they lose the match.
    /// </summary>
    void SendAway(Session late, RunningMatch match)
    {
        log.LogWarning("{User} hasn't played in time in match {Match}", late, match.Id);
        var seat = match.SeatOf(late);
        if (seat.WasLate)
        {
            match.GiveUp(seat);
            missedMatches.Add(match, seat);
        }
        seat.WasLate = true;
        match.Clock.Restart();
        late.Disconnect(DisconnectionTypes.CONNECTION_CHECKER);
    }
}
