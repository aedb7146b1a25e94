using Zorvanta.Contract.Match;

namespace Zorvanta.Game.Match;

/// <summary>The game's way to take a snapshot of its table and to put one back.</summary>
public interface IMatchStatusHandle
{
    MatchStatusBase SnapStatus();

    void ProcessStatus(MatchStatusBase matchStatus);
}
