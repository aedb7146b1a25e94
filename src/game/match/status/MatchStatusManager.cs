using Zorvanta.Contract.Match;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Match;

/// <summary>Takes and applies snapshots through the running game.</summary>
public sealed class MatchStatusManager(TurnManager turnManager, Dispatcher dispatcher)
{
    IMatchStatusHandle? matchStatusHandle;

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
}
