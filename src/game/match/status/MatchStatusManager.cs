using Zorvanta.Contract.Match;
using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Match;

/// <summary>Takes and applies snapshots through the running game.</summary>
public sealed class MatchStatusManager(TurnManager turnManager, PlayerManager playerManager)
{
    IMatchStatusHandle? matchStatusHandle;

    IMatchStatusHandle Handle => matchStatusHandle ??
        throw new InvalidOperationException("[MatchStatusManager] No match is open, so there is no table to look at.");

    /// <summary>The match has been put back into a snapshot.</summary>
    public Signal Restored { get; } = new();

    /// <summary>Each match scene brings its own handle, and takes it away when it closes.</summary>
    public void BindMatchStatusHandle(IMatchStatusHandle? matchStatusHandle) => this.matchStatusHandle = matchStatusHandle;

    public MatchStatusBase SnapStatus()
    {
        var status = Handle.SnapStatus();
        status.turnPlayerName = turnManager.GetTurnPlayer()?.Username;
        return status;
    }

    /// <summary>Whether a snapshot of another machine can be of this match.</summary>
    public bool IsPossible(MatchStatusBase matchStatus) =>
        playerManager.GetPlayerByName(matchStatus.turnPlayerName ?? "") != null && Handle.IsPossible(matchStatus);

    public void ProcessStatus(MatchStatusBase matchStatus)
    {
        Handle.ProcessStatus(matchStatus);
        Restored.Send();
    }
}
