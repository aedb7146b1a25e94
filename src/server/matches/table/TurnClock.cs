using Zorvanta.Contract.Match;

namespace Zorvanta.Server.Matches;

/// <summary>How long a turn takes. The players' games have clocks of their own; this one sees whether they are honest.</summary>
sealed class TurnClock(ServerTable table, TimeProvider time)
{
    /// <summary>A player's time, and what his game needs before it begins.</summary>
    static readonly TimeSpan LongestTurn = TimeSpan.FromSeconds(MatchRules.TurnTime + 5);

    /// <summary>What a slow device may need beyond it, in the whole match.</summary>
    static readonly TimeSpan MostOvertime = TimeSpan.FromSeconds(40);

    /// <summary>Whoever cuts his line himself shall not think for ever.</summary>
    static readonly TimeSpan MostAbsence = TimeSpan.FromMinutes(2);

    long began;

    /// <summary>How long nobody was at the table in this turn, and so nobody had to wait.</summary>
    TimeSpan absence;

    public TimeSpan Elapsed => time.GetElapsedTime(began) - absence;

    /// <summary>Whether whoever has the turn keeps the other one waiting longer than an honest game would.</summary>
    public bool IsOver => Overtime + table.TurnSeat.Overtime > MostOvertime;

    /// <summary>The last shot still rolls before the players' eyes when the server's table has come to rest.</summary>
    TimeSpan Overtime => Elapsed - table.RollingTime - LongestTurn;

    /// <summary>The time for the turn begins anew.</summary>
    public void Restart() => (began, absence) = (time.GetTimestamp(), TimeSpan.Zero);

    /// <summary>The first one comes back to a table at which nobody was.</summary>
    public void GoOnAfter(TimeSpan absence)
    {
        if (this.absence < MostAbsence) this.absence += absence;
    }

    /// <summary>The player has shot; what he needed too much he hasn't any more in his next turns.</summary>
    public void Charge(MatchSeat seat)
    {
        if (Overtime > TimeSpan.Zero) seat.Overtime += Overtime;
    }
}
