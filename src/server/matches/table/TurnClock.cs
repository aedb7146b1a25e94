using Zorvanta.Contract.Match;

namespace Zorvanta.Server.Matches;

/// <summary>How long a turn takes. The players' games have clocks of their own; this one sees whether they are honest.</summary>
sealed class TurnClock(ServerTable table, TimeProvider time)
{
    /// <summary>A player's time, and what his game needs before it begins.</summary>
    static readonly TimeSpan LongestTurn = TimeSpan.FromSeconds(MatchRules.TurnTime + 5);

    /// <summary>What a slow device may need beyond it, in the whole match.</summary>
    static readonly TimeSpan MostOvertime = TimeSpan.FromSeconds(40);

    /// <summary>Players who disconnect on purpose don't get more time than this for it, in the whole match.</summary>
    static readonly TimeSpan MostExcused = TimeSpan.FromMinutes(1);

    /// <summary>The same while nobody else is at the table, in one turn.</summary>
    static readonly TimeSpan MostAbsence = TimeSpan.FromMinutes(2);

    long began;

    /// <summary>Time of this turn that doesn't count.</summary>
    TimeSpan excused;

    public TimeSpan Elapsed => time.GetElapsedTime(began) - excused;

    /// <summary>Whether whoever has the turn keeps the other one waiting longer than an honest game would.</summary>
    public bool IsOver => Overtime + table.TurnSeat.Overtime > MostOvertime;

    /// <summary>The last shot still rolls before the players' eyes when the server's table has come to rest.</summary>
    TimeSpan Overtime => Elapsed - table.RollingTime - LongestTurn;

    /// <summary>The time for the turn begins anew.</summary>
    public void Restart() => (began, excused) = (time.GetTimestamp(), TimeSpan.Zero);

    /// <summary>Somebody comes back to a table at which nobody was, and so nobody had to wait.</summary>
    public void GoOnAfter(TimeSpan absence)
    {
        if (excused < MostAbsence) excused += absence;
    }

    /// <summary>The player whose turn it is comes back, and finds the turn's clock at its beginning.</summary>
    public void Excuse(MatchSeat seat)
    {
        var (used, left) = (Elapsed - table.RollingTime, MostExcused - seat.Excused);
        var more = used < left ? used : left;
        if (more <= TimeSpan.Zero) return;
        seat.Excused += more;
        excused += more;
    }

    /// <summary>The player has shot; what he needed too much he hasn't any more in his next turns.</summary>
    public void Charge(MatchSeat seat)
    {
        if (Overtime > TimeSpan.Zero) seat.Overtime += Overtime;
    }
}
