using Zorvanta.Contract.Match;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Match;

/// <summary>Brings a device back into a running match, and keeps ready what another device needs for it.</summary>
public sealed class Resyncronizer
{
    /// <summary>Milliseconds: the restored shot has been played by then.</summary>
    const int LostActionsDelay = 3000;

    bool isWaitingResync;
    ResyncStatus? snapedStatus;

    [Inject] public Dispatcher Dispatcher { get; set; } = null!;
    [Inject] public ActionProvider ActionProvider { get; set; } = null!;
    [Inject] public TurnManager TurnManager { get; set; } = null!;
    [Inject] public MyTimer Timer { get; set; } = null!;
    [Inject] public MatchManager MatchManager { get; set; } = null!;
    [Inject] public MatchStatusManager MatchStatusManager { get; set; } = null!;
    [Inject] public IMatchServer Server { get; set; } = null!;
    [Inject] public ISfsSerializer SfsSerializer { get; set; } = null!;

    /// <summary>Asks the others for the state of the match and waits for it.</summary>
    public void StartResyncronize()
    {
        isWaitingResync = true;
        Server.RequestMatchStatus();
    }

    /// <summary>Keeps the match as it is now, with the action that comes next.</summary>
    public void SnapResyncInfo(ActionBase action) => snapedStatus = MakeResyncStatus(action);

    /// <summary>Goes on from the action that was played last and the match just before it.</summary>
    public void ProcessResyncronize(MatchStatusBase matchStatus, ActionBase lastAction)
    {
        if (!isWaitingResync || MatchManager.Match is not OnlineMatch match) return;
        isWaitingResync = false;
        match.SetAsNewOnlineMatch();
        ActionProvider.RestoreBufferFromAction(lastAction);
        TurnManager.SetTurnPlayer(matchStatus.turnPlayerName);
        Dispatcher.Dispatch(SceneTransitionEvent.OPEN_ANIMATION);
        MatchStatusManager.ProcessStatus(matchStatus);
        // What was played while this device caught up.
        Timer.SetTimeout(ActionProvider.RequestLostActionsToServer, LostActionsDelay);
    }

    public ResyncStatus MakeResyncStatus(ActionBase action) => new(MatchStatusManager.SnapStatus(), action);

    /// <summary>The answer to a device that comes back; none while no action has been played here.</summary>
    public SfsObject? CreateResyncronizeObject(string username) => snapedStatus == null ? null : new SfsObject
    {
        ["M"] = SfsSerializer.Serialize(snapedStatus.matchStatus),
        ["L"] = SfsSerializer.Serialize(snapedStatus.action),
        ["R"] = username,
    };

    public void Reset() => snapedStatus = null;

    public bool IsResyncronizing() => isWaitingResync;
}
