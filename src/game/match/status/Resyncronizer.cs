using Zorvanta.Contract;
using Zorvanta.Contract.Match;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Match;

/// <summary>Restores a running match when this client comes back to it.</summary>
public sealed class Resyncronizer(
    ActionProvider actionProvider, TurnManager turnManager, MyTimer timer, MatchManager matchManager,
    MatchStatusManager matchStatusManager, IMatchServer server)
{
    /// <summary>In milliseconds. The restored shot has been played by then.</summary>
    const int LostActionsDelay = 3000;

    /// <summary>How long the server may take to answer, in milliseconds.</summary>
    const int AnswerTime = 10_000;

    bool isWaitingResync;

    /// <summary>Asks for the state of the match. Without an answer in time the client disconnects, to connect again.</summary>
    public void StartResyncronize()
    {
        isWaitingResync = true;
        server.RequestMatchStatus();
        timer.SetTimeout(() =>
        {
            if (isWaitingResync) server.Disconnect(DisconnectionTypes.GAME_ERROR);
        }, AnswerTime);
    }

    /// <summary>Continues from the last action and the state of the match just before it.</summary>
    public void ProcessResyncronize(MatchStatusBase matchStatus, ActionBase lastAction)
    {
        if (!isWaitingResync || matchManager.Match is not OnlineMatch match) return;
        isWaitingResync = false;
        match.SetAsNewOnlineMatch();
        actionProvider.RestoreBufferFromAction(lastAction);
        turnManager.SetTurnPlayer(matchStatus.turnPlayerName);
        matchStatusManager.ProcessStatus(matchStatus);
        // Requests the actions that were played meanwhile.
        timer.SetTimeout(actionProvider.RequestLostActionsToServer, LostActionsDelay);
    }

    /// <summary>Stops waiting for the state of the match. A late answer is ignored.</summary>
    public void Stop() => isWaitingResync = false;

    public bool IsResyncronizing() => isWaitingResync;
}
