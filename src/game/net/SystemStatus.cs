using Zorvanta.Contract;
using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Net;

/// <summary>Watches the line and the window, and ends a connection that has gone silent or that nobody looks at.</summary>
public sealed class SystemStatus : ISystemStatus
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

    [Inject] public SmartfoxServerConnector Connector { get; set; } = null!;
    [Inject] public ISmartfoxServerMediator SfsMediator { get; set; } = null!;
    [Inject] public ISceneController SceneController { get; set; } = null!;
    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public Stage Stage { get; set; } = null!;
    [Inject] public MyTimer Timer { get; set; } = null!;

    TimeProvider Clock => Stage.Services.Clock;

    [PostConstruct]
    public void Init()
    {
        lastLagUpdate = Clock.GetTimestamp();
        Connector.LagMeasured.Add(millis => (lagMillis, lastLagUpdate) = (millis, Clock.GetTimestamp()));
        Timer.SetInterval(WatchWindow, 0, persistent: true);
        Timer.SetInterval(CheckNetwork, NetworkCheckInterval, persistent: true);
        Timer.SetInterval(() => Tell(ExtensionRequestTypes.KEEP_ALIVE), KeepAliveInterval, persistent: true);
    }

    public bool IsOnBackground() => isOnBackground;

    public int NetworkLagMillis() => lagMillis;

    void WatchWindow()
    {
        if (Stage.Services.Machine.IsInBackground) EnterBackground();
        else if (isOnBackground) ExitBackground();
    }

    void EnterBackground()
    {
        if (!isOnBackground)
        {
            (isOnBackground, onEnterBackgroundTime) = (true, Clock.GetTimestamp());
            Tell(ExtensionRequestTypes.PLAYER_ENTER_BACKGROUND);
        }
        if (Clock.GetElapsedTime(onEnterBackgroundTime) > LongestAbsence && SfsMediator.IamPlayingOnlineMatch())
            SfsMediator.Disconnect(DisconnectionTypes.APPLICATION_ON_BACKGROUND_TIMEOUT);
    }

    void ExitBackground()
    {
        isOnBackground = false;
        Tell(ExtensionRequestTypes.PLAYER_EXIT_BACKGROUND);
    }

    void CheckNetwork()
    {
        if (SceneController.IsCurrentScene(Reconnection.Scene)) return;
        if (Session.Player == null || Session.Player.IamGuest()) return;
        // Nothing is measured while a log-in is on its way, which has a limit of its own.
        if (Connector.Client.MySelf == null) return;
        if (Clock.GetElapsedTime(lastLagUpdate) >= LongestSilence)
            SfsMediator.Disconnect(DisconnectionTypes.APPLICATION_NETWORK_ERROR);
    }

    // Without a log-in there is nobody to tell it to.
    void Tell(string command)
    {
        if (Connector.Client.MySelf != null) SfsMediator.Request(command);
    }
}
