using Zorvanta.Contract.Match;

namespace Zorvanta.Game.Match;

/// <summary>Takes a snapshot of the table, and restores the table from one. The game implements it.</summary>
public interface IMatchStatusHandle
{
    MatchStatusBase SnapStatus();

    /// <summary>
    /// Whether the table can be in this state. Snapshots are received from other machines, so they are checked.
    /// </summary>
    bool IsPossible(MatchStatusBase matchStatus);

    void ProcessStatus(MatchStatusBase matchStatus);
}
