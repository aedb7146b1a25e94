using Zorvanta.Contract.Match;

namespace Zorvanta.Server.Matches;

/// <summary>How long a turn takes. The players' games have clocks of their own; this one sees whether they are honest.</summary>
sealed class TurnClock(ServerTable table, TimeProvider time)
{
    /// <summary>A player's time, and what his game needs before it begins.</summary>
    static readonly TimeSpan LongestTurn = TimeSpan.FromSeconds(MatchRules.TurnTime + 5);

    /// <summary>What a slow device may need beyond it, in the whole match.</summary>
    static readonly TimeSpan MostOvertime = TimeSpan.FromSeconds(40);

    long began;

    public TimeSpan Elapsed => time.GetElapsedTime(began);

    /// <summary>Whether whoever has the turn keeps the other one waiting longer than an honest game would.</summary>
    public bool IsOver => Overtime + table.TurnSeat.Overtime > MostOvertime;

    /// <summary>The last shot still rolls before the players' eyes when the server's table has come to rest.</summary>
    TimeSpan Overtime => Elapsed - table.RollingTime - LongestTurn;

    /// <summary>The time for the turn begins anew.</summary>
    public void Restart() => began = time.GetTimestamp();

    /// <summary>The player has shot; what he needed too much he hasn't any more in his next turns.</summary>
    public void Charge(MatchSeat seat)
    {
        if (Overtime > TimeSpan.Zero) seat.Overtime += Overtime;
    }
}
