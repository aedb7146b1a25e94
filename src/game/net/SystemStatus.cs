using Zorvanta.Contract;
using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Net;

/// <summary>
/// Watches the connection and the window. Disconnects if the server no longer responds, or if the window stays in the background
/// during a match.
/// </summary>
public sealed class SystemStatus(
    SmartfoxServerConnector connector, ISmartfoxServerMediator sfsMediator, ISession session, Stage stage, MyTimer timer)
    : ISystemStatus
{
    const int NetworkCheckInterval = 5000;
    const int KeepAliveInterval = 180_000;

    static readonly TimeSpan LongestSilence = TimeSpan.FromSeconds(8);

    /// <summary>For visitors without an account: while the server hashes their new password, it answers nothing else.</summary>
    static readonly TimeSpan LongestSilenceOfVisitor = TimeSpan.FromSeconds(30);

    /// <summary>How long the window may stay in the background during a match, because the opponent has to wait.</summary>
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
        // The lag isn't measured during a log-in, which has its own timeout.
        if (connector.Client.MySelf == null) return;
        var longest = session.Player?.IamGuest() == true ? LongestSilenceOfVisitor : LongestSilence;
        if (Clock.GetElapsedTime(lastLagUpdate) >= longest)
            sfsMediator.Disconnect(DisconnectionTypes.APPLICATION_NETWORK_ERROR);
    }

    // Before the log-in the request would only be dropped with a warning.
    void Tell(string command)
    {
        if (connector.Client.MySelf != null) sfsMediator.Request(command);
    }
}
