using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Match;

public sealed class MatchStatusManager(ITurnManager turnManager, Dispatcher dispatcher) : IMatchStatusManager
{
    IMatchStatusHandle? matchStatusHandle;
    IMatchStatus? savedMatchStatus;

    IMatchStatusHandle Handle => matchStatusHandle ??
        throw new InvalidOperationException("[MatchStatusManager] No match has started yet, so there is no table to look at.");

    public void BindMatchStatusHandle(IMatchStatusHandle matchStatusHandle) => this.matchStatusHandle = matchStatusHandle;

    public IMatchStatus SnapStatus()
    {
        var status = Handle.SnapStatus();
        status.turnPlayerName = turnManager.GetTurnPlayer()?.Username;
        return status;
    }

    public void ProcessStatus(IMatchStatus matchStatus)
    {
        dispatcher.Dispatch(CoreEvents.PRE_PROCESS_MATCH_STATUS);
        Handle.ProcessStatus(matchStatus);
        dispatcher.Dispatch(CoreEvents.POST_PROCESS_MATCH_STATUS);
    }

    public void SaveStatus(IMatchStatus matchStatus) => savedMatchStatus = matchStatus;

    public void SnapAndSaveStatus() => savedMatchStatus = SnapStatus();

    public IMatchStatus? RecoverStatus()
    {
        var status = savedMatchStatus;
        savedMatchStatus = null;
        return status;
    }

    public void Reset() => savedMatchStatus = null;
}
