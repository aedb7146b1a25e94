using Zorvanta.Contract;
using Zorvanta.Contract.Match;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Match;

/// <summary>Brings a device back into a running match.</summary>
public sealed class Resyncronizer
{
    /// <summary>Milliseconds: the restored shot has been played by then.</summary>
    const int LostActionsDelay = 3000;

    /// <summary>Milliseconds in which the server answers.</summary>
    const int AnswerTime = 10_000;

    bool isWaitingResync;

    [Inject] public ActionProvider ActionProvider { get; set; } = null!;
    [Inject] public TurnManager TurnManager { get; set; } = null!;
    [Inject] public MyTimer Timer { get; set; } = null!;
    [Inject] public MatchManager MatchManager { get; set; } = null!;
    [Inject] public MatchStatusManager MatchStatusManager { get; set; } = null!;
    [Inject] public IMatchServer Server { get; set; } = null!;

    /// <summary>Asks for the state of the match. Without an answer in time the connection is tried anew.</summary>
    public void StartResyncronize()
    {
        isWaitingResync = true;
        Server.RequestMatchStatus();
        Timer.SetTimeout(() =>
        {
            if (isWaitingResync) Server.Disconnect(DisconnectionTypes.GAME_ERROR);
        }, AnswerTime);
    }

    /// <summary>Goes on from the action that was played last and the match just before it.</summary>
    public void ProcessResyncronize(MatchStatusBase matchStatus, ActionBase lastAction)
    {
        if (!isWaitingResync || MatchManager.Match is not OnlineMatch match) return;
        isWaitingResync = false;
        match.SetAsNewOnlineMatch();
        ActionProvider.RestoreBufferFromAction(lastAction);
        TurnManager.SetTurnPlayer(matchStatus.turnPlayerName);
        MatchStatusManager.ProcessStatus(matchStatus);
        // What was played while this device caught up.
        Timer.SetTimeout(ActionProvider.RequestLostActionsToServer, LostActionsDelay);
    }

    /// <summary>There is nothing to come back to any more, and an answer comes too late.</summary>
    public void Stop() => isWaitingResync = false;

    public bool IsResyncronizing() => isWaitingResync;
}
