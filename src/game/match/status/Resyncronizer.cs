using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Match;

/// <summary>Brings a device back into a running match, and keeps ready what another device needs for it.</summary>
public sealed class Resyncronizer
{
    /// <summary>Milliseconds: the restored shot has been played by then.</summary>
    const int LOST_ACTIONS_DELAY = 3000;

    bool isWaitingResync;
    ResyncStatus? snapedStatus;

    [Inject] public Dispatcher dispatcher { get; set; } = null!;
    [Inject] public ActionProvider actionProvider { get; set; } = null!;
    [Inject] public TurnManager turnManager { get; set; } = null!;
    [Inject] public MyTimer timer { get; set; } = null!;
    [Inject] public MatchManager matchManager { get; set; } = null!;
    [Inject] public MatchStatusManager matchStatusManager { get; set; } = null!;
    [Inject] public IMatchServer server { get; set; } = null!;
    [Inject] public ISfsSerializer sfsSerializer { get; set; } = null!;

    /// <summary>Asks the others for the state of the match and waits for it.</summary>
    public void StartResyncronize()
    {
        isWaitingResync = true;
        server.RequestMatchStatus();
    }

    /// <summary>Keeps the match as it is now, with the action that comes next.</summary>
    public void SnapResyncInfo(ActionBase action) => snapedStatus = MakeResyncStatus(action);

    /// <summary>Goes on from the action that was played last and the match just before it.</summary>
    public void ProcessResyncronize(MatchStatusBase matchStatus, ActionBase lastAction)
    {
        if (!isWaitingResync || matchManager.Match is not OnlineMatch match) return;
        isWaitingResync = false;
        match.SetAsNewOnlineMatch();
        actionProvider.RestoreBufferFromAction(lastAction);
        turnManager.SetTurnPlayer(matchStatus.turnPlayerName);
        dispatcher.Dispatch(SceneTransitionEvent.OPEN_ANIMATION);
        matchStatusManager.ProcessStatus(matchStatus);
        // What was played while this device caught up.
        timer.SetTimeout(actionProvider.RequestLostActionsToServer, LOST_ACTIONS_DELAY);
    }

    public ResyncStatus MakeResyncStatus(ActionBase action) => new(matchStatusManager.SnapStatus(), action);

    /// <summary>The answer to a device that comes back; none while no action has been played here.</summary>
    public SfsObject? CreateResyncronizeObject(string username) => snapedStatus == null ? null : new SfsObject
    {
        ["M"] = sfsSerializer.Serialize(snapedStatus.matchStatus),
        ["L"] = sfsSerializer.Serialize(snapedStatus.action),
        ["R"] = username,
    };

    public void Reset() => snapedStatus = null;

    public bool IsResyncronizing() => isWaitingResync;
}
