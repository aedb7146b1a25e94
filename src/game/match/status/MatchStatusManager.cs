using Zorvanta.Contract.Match;
using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Match;

/// <summary>Takes snapshots of the running match, and restores the match from them.</summary>
public sealed class MatchStatusManager(TurnManager turnManager, PlayerManager playerManager)
{
    IMatchStatusHandle? matchStatusHandle;

    IMatchStatusHandle Handle => matchStatusHandle ??
        throw new InvalidOperationException("[MatchStatusManager] No match is open, so there is no table to look at.");

    /// <summary>Sent when the match has been restored from a snapshot.</summary>
    public Signal Restored { get; } = new();

    /// <summary>Sets the handle of the open match scene, or null when the scene closes.</summary>
    public void BindMatchStatusHandle(IMatchStatusHandle? matchStatusHandle) => this.matchStatusHandle = matchStatusHandle;

    public MatchStatusBase SnapStatus()
    {
        var status = Handle.SnapStatus();
        status.turnPlayerName = turnManager.GetTurnPlayer()?.Username;
        return status;
    }

    /// <summary>Whether a snapshot received from another machine is possible in this match.</summary>
    public bool IsPossible(MatchStatusBase matchStatus) =>
        playerManager.GetPlayerByName(matchStatus.turnPlayerName ?? "") != null && Handle.IsPossible(matchStatus);

    public void ProcessStatus(MatchStatusBase matchStatus)
    {
        Handle.ProcessStatus(matchStatus);
        Restored.Send();
    }
}
