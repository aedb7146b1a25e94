using Zorvanta.Contract.Match;

namespace Zorvanta.Game.Match;

/// <summary>The game's way to take a snapshot of its table and to put one back.</summary>
public interface IMatchStatusHandle
{
    MatchStatusBase SnapStatus();

    /// <summary>Whether the table can have come to this: a snapshot comes from another player's machine.</summary>
    bool IsPossible(MatchStatusBase matchStatus);

    void ProcessStatus(MatchStatusBase matchStatus);
}
