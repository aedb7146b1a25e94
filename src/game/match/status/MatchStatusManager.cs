using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Match;

/// <summary>Takes and applies snapshots through the running game, and keeps one to apply later.</summary>
public sealed class MatchStatusManager(TurnManager turnManager, Dispatcher dispatcher)
{
    IMatchStatusHandle? matchStatusHandle;
    MatchStatusBase? savedMatchStatus;

    IMatchStatusHandle Handle => matchStatusHandle ??
        throw new InvalidOperationException("[MatchStatusManager] No match has started yet, so there is no table to look at.");

    /// <summary>Each match scene brings its own handle.</summary>
    public void BindMatchStatusHandle(IMatchStatusHandle matchStatusHandle) => this.matchStatusHandle = matchStatusHandle;

    public MatchStatusBase SnapStatus()
    {
        var status = Handle.SnapStatus();
        status.turnPlayerName = turnManager.GetTurnPlayer()?.Username;
        return status;
    }

    public void ProcessStatus(MatchStatusBase matchStatus)
    {
        Handle.ProcessStatus(matchStatus);
        dispatcher.Dispatch(CoreEvents.POST_PROCESS_MATCH_STATUS);
    }

    public void SaveStatus(MatchStatusBase matchStatus) => savedMatchStatus = matchStatus;

    /// <summary>Gives the kept snapshot away: a second call finds none.</summary>
    public MatchStatusBase? RecoverStatus()
    {
        var status = savedMatchStatus;
        savedMatchStatus = null;
        return status;
    }

    public void Reset() => savedMatchStatus = null;
}
