using Zorvanta.Contract;
using Zorvanta.Contract.Match;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Match;

/// <summary>Brings a device back into a running match.</summary>
public sealed class Resyncronizer(
    ActionProvider actionProvider, TurnManager turnManager, MyTimer timer, MatchManager matchManager,
    MatchStatusManager matchStatusManager, IMatchServer server)
{
    /// <summary>Milliseconds: the restored shot has been played by then.</summary>
    const int LostActionsDelay = 3000;

    /// <summary>Milliseconds in which the server answers.</summary>
    const int AnswerTime = 10_000;

    bool isWaitingResync;

    /// <summary>Asks for the state of the match. Without an answer in time the connection is tried anew.</summary>
    public void StartResyncronize()
    {
        isWaitingResync = true;
        server.RequestMatchStatus();
        timer.SetTimeout(() =>
        {
            if (isWaitingResync) server.Disconnect(DisconnectionTypes.GAME_ERROR);
        }, AnswerTime);
    }

    /// <summary>Goes on from the action that was played last and the match just before it.</summary>
    public void ProcessResyncronize(MatchStatusBase matchStatus, ActionBase lastAction)
    {
        if (!isWaitingResync || matchManager.Match is not OnlineMatch match) return;
        isWaitingResync = false;
        match.SetAsNewOnlineMatch();
        actionProvider.RestoreBufferFromAction(lastAction);
        turnManager.SetTurnPlayer(matchStatus.turnPlayerName);
        matchStatusManager.ProcessStatus(matchStatus);
        // What was played while this device caught up.
        timer.SetTimeout(actionProvider.RequestLostActionsToServer, LostActionsDelay);
    }

    /// <summary>There is nothing to come back to any more, and an answer comes too late.</summary>
    public void Stop() => isWaitingResync = false;

    public bool IsResyncronizing() => isWaitingResync;
}
