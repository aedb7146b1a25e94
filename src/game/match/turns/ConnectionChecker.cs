using Zorvanta.Contract;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Match;

/// <summary>Disconnects when an online match has received nothing for too long.</summary>
public sealed class ConnectionChecker
{
    /// <summary>Seconds from one check to the next.</summary>
    public const int CHECK_TIME_SECONDS = 3;

    /// <summary>With a check every three seconds, 18 to 21 seconds of silence.</summary>
    public const int MAX_CHECKS_TO_DISCONNECT = 7;

    readonly IMatchServer server;
    readonly MyTimer timer;
    int checkTimer;
    int checkCount;

    public ConnectionChecker(IMatchServer server, MyTimer timer, ActionProvider actionProvider, MatchManager matchManager)
    {
        this.server = server;
        this.timer = timer;
        actionProvider.Added.Add(ConfirmConnection);
        matchManager.Finished.Add(() => timer.ClearInterval(checkTimer));
    }

    /// <summary>Checks until the match is over or its scene ends.</summary>
    public void Start()
    {
        checkCount = 0;
        timer.ClearInterval(checkTimer);
        checkTimer = timer.SetInterval(CheckConnectionStatus, CHECK_TIME_SECONDS * 1000);
    }

    /// <summary>Called when something has arrived from the server.</summary>
    public void ConfirmConnection() => checkCount = 0;

    void CheckConnectionStatus()
    {
        if (++checkCount == MAX_CHECKS_TO_DISCONNECT) server.Disconnect(DisconnectionTypes.CONNECTION_CHECKER);
    }
}
