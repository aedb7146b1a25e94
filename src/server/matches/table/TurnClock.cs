using Zorvanta.Contract.Match;

namespace Zorvanta.Server.Matches;

/// <summary>
/// Measures the time of a turn. The clients have clocks of their own; this one catches those that exceed the limit.
/// </summary>
sealed class TurnClock(ServerTable table, TimeProvider time)
{
    /// <summary>The time that players have for a turn, and what a client needs before the turn begins.</summary>
    static readonly TimeSpan LongestTurn = TimeSpan.FromSeconds(MatchRules.TurnTime + 5);

    /// <summary>By how much a slow client may exceed the limit in the whole match.</summary>
    static readonly TimeSpan MostOvertime = TimeSpan.FromSeconds(40);

    /// <summary>
    /// The most time in the whole match that isn't counted because a player had to reconnect. The limit keeps players from
    /// gaining time by disconnecting on purpose.
    /// </summary>
    static readonly TimeSpan MostExcused = TimeSpan.FromMinutes(1);

    /// <summary>The most time in one turn that isn't counted because no player was connected.</summary>
    static readonly TimeSpan MostAbsence = TimeSpan.FromMinutes(2);

    long began;

    /// <summary>The part of this turn that isn't counted.</summary>
    TimeSpan excused;

    public TimeSpan Elapsed => time.GetElapsedTime(began) - excused;

    /// <summary>Whether the player whose turn it is has taken longer than an unmodified client would allow.</summary>
    public bool IsOver => Overtime + table.TurnSeat.Overtime > MostOvertime;

    /// <summary>Clients still show the last shot when the server has already computed it.</summary>
    TimeSpan Overtime => Elapsed - table.RollingTime - LongestTurn;

    /// <summary>Starts the time of a turn.</summary>
    public void Restart() => (began, excused) = (time.GetTimestamp(), TimeSpan.Zero);

    /// <summary>Excludes the time during which no player was connected, as nobody had to wait.</summary>
    public void GoOnAfter(TimeSpan absence)
    {
        // In a deserted match, the time has started anew with the server's own shots.
        if (excused < MostAbsence) excused += absence < Elapsed ? absence : Elapsed;
    }

    /// <summary>
    /// Excludes the time before a reconnection of the player whose turn it is, as their client starts the turn's clock again.
    /// </summary>
    public void Excuse(MatchSeat seat)
    {
        var (used, left) = (Elapsed - table.RollingTime, MostExcused - seat.Excused);
        var more = used < left ? used : left;
        if (more <= TimeSpan.Zero) return;
        seat.Excused += more;
        excused += more;
    }

    /// <summary>Adds what the player has exceeded in this turn to their total.</summary>
    /// <param name="absence">How long the player has been away, when the server shoots for them.</param>
    public void Charge(MatchSeat seat, TimeSpan absence = default)
    {
        if (Overtime > absence) seat.Overtime += Overtime - absence;
    }
}
