using Zorvanta.Contract;

namespace Zorvanta.Game.Match;

public sealed class ConnectionChecker(IMatchServer server) : IConnectionChecker
{
    /// <summary>Seconds from one check to the next.</summary>
    public const int CHECK_TIME_SECONDS = 3;

    /// <summary>With a check every three seconds, 18 to 21 seconds of silence.</summary>
    public const int MAX_CHECKS_TO_DISCONNECT = 7;

    bool isRunning;
    int checkCount;

    public void Start()
    {
        isRunning = true;
        checkCount = 0;
    }

    public void CheckConnectionStatus()
    {
        if (isRunning && ++checkCount == MAX_CHECKS_TO_DISCONNECT) server.Disconnect(DisconnectionTypes.CONNECTION_CHECKER);
    }

    public void ConfirmActionReceived() => checkCount = 0;

    public void ConfirmUserStatus() => checkCount = 0;
}
