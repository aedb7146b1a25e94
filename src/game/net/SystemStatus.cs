using Zorvanta.Contract;
using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Net;

/// <summary>Watches the line and the window, and ends a connection that has gone silent or that nobody looks at.</summary>
public sealed class SystemStatus(
    SmartfoxServerConnector connector, ISmartfoxServerMediator sfsMediator, ISession session, Stage stage, MyTimer timer)
    : ISystemStatus
{
    const int NetworkCheckInterval = 5000;
    const int KeepAliveInterval = 180_000;

    static readonly TimeSpan LongestSilence = TimeSpan.FromSeconds(8);

    /// <summary>How long the others at the table wait for a player who has put the game away.</summary>
    static readonly TimeSpan LongestAbsence = TimeSpan.FromSeconds(30);

    bool isOnBackground;
    int lagMillis;
    long lastLagUpdate;
    long onEnterBackgroundTime;

    TimeProvider Clock => stage.Services.Clock;

    [PostConstruct]
    public void Init()
    {
        lastLagUpdate = Clock.GetTimestamp();
        connector.LagMeasured.Add(millis => (lagMillis, lastLagUpdate) = (millis, Clock.GetTimestamp()));
        timer.SetInterval(WatchWindow, 0, persistent: true);
        timer.SetInterval(CheckNetwork, NetworkCheckInterval, persistent: true);
        timer.SetInterval(() => Tell(ExtensionRequestTypes.KEEP_ALIVE), KeepAliveInterval, persistent: true);
    }

    public bool IsOnBackground() => isOnBackground;

    public int NetworkLagMillis() => lagMillis;

    void WatchWindow()
    {
        if (stage.Services.Machine.IsInBackground) EnterBackground();
        else if (isOnBackground) ExitBackground();
    }

    void EnterBackground()
    {
        if (!isOnBackground)
        {
            (isOnBackground, onEnterBackgroundTime) = (true, Clock.GetTimestamp());
            Tell(ExtensionRequestTypes.PLAYER_ENTER_BACKGROUND);
        }
        if (Clock.GetElapsedTime(onEnterBackgroundTime) > LongestAbsence && sfsMediator.IamPlayingOnlineMatch())
            sfsMediator.Disconnect(DisconnectionTypes.APPLICATION_ON_BACKGROUND_TIMEOUT);
    }

    void ExitBackground()
    {
        isOnBackground = false;
        Tell(ExtensionRequestTypes.PLAYER_EXIT_BACKGROUND);
    }

    void CheckNetwork()
    {
        if (session.Player == null || session.Player.IamGuest()) return;
        // Nothing is measured while a log-in is on its way, which has a limit of its own.
        if (connector.Client.MySelf == null) return;
        if (Clock.GetElapsedTime(lastLagUpdate) >= LongestSilence)
            sfsMediator.Disconnect(DisconnectionTypes.APPLICATION_NETWORK_ERROR);
    }

    // Without a log-in there is nobody to tell it to.
    void Tell(string command)
    {
        if (connector.Client.MySelf != null) sfsMediator.Request(command);
    }
}
