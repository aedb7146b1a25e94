using Zorvanta.Contract;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Net;

/// <summary>
/// Tells the player why the connection ended and what they can do. It appears only when reconnecting takes more than a few
/// seconds.
/// </summary>
public sealed class ReconnectButtonView : View
{
    // Milliseconds.
    const int SettleTime = 1000;
    const int SilentTry = 5000;
    const int RetryAfterGameError = 8000;
    const int SilentTryAfterGameError = 15_000;

    /// <summary>
    /// The pauses between attempts, which double each time. They are short, because the opponent waits, and after six seconds the
    /// server starts to shoot for a disconnected player.
    /// </summary>
    const int FirstTry = 500, LongestPause = 1500;

    readonly List<int> waits = [];
    int pause = FirstTry;

    [Inject] public SmartfoxServerConnector Connector { get; set; } = null!;
    [Inject] public ISmartfoxServerMediator SfsMediator { get; set; } = null!;
    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public ISFSConfig SfsConfig { get; set; } = null!;
    [Inject] public KnownServers KnownServers { get; set; } = null!;
    [Inject] public SceneTransitionService SceneTransitionService { get; set; } = null!;
    [Inject] public Reconnection Reconnection { get; set; } = null!;
    [Inject] public ISystemStatus SystemStatus { get; set; } = null!;
    [Inject] public MyTimer Timer { get; set; } = null!;
    [Inject] public Random Random { get; set; } = null!;

    public required LocalizedText Message { get; init; }
    public required DisplayObject LogoutButton { get; init; }
    public required DisplayObject HelpButton { get; init; }

    /// <summary>Null if there are no help pages.</summary>
    Uri? HelpPage => SfsConfig.FindHelpPage("/faq#error_connection");

    [PostConstruct]
    public void Init()
    {
        Listen(Connector.ConnectionFailed, OnConnectionFail);
        Hide();
        RenderMessage();
        if (Reconnection.StartsByItself) WaitForPlayer(SfsMediator.Reconnect, Reconnection.TakePause());
        Wait(DelayedShow, SettleTime);
    }

    public void Show()
    {
        SceneTransitionService.OpenAnimation();
        RenderMessage();
        if (Object.IsActive) return;
        Object.IsActive = true;
        Object.Alpha = 0;
        Object.FadeTo(1, Motion.Long);
    }

    /// <summary>Plans the next attempt. It leaves the screen unchanged, so that the player can keep reading.</summary>
    void OnConnectionFail()
    {
        CancelWaits();
        if (pause > SettleTime) Show();
        else Wait(Show, SilentTry);
        // All players lose the connection at the same moment when the server restarts, but shouldn't come back at the same moment.
        if (Reconnection.IsAllowed) WaitForPlayer(SfsMediator.Reconnect, Random.Next(pause / 2, pause));
        pause = Math.Min(2 * pause, LongestPause);
    }

    public void OnPressReconnect()
    {
        CancelWaits();
        SceneTransitionService.CloseAnimation();
        Hide();
        DelayedShow();
        Timer.Defer(SfsMediator.Reconnect);
    }

    public void Logout() => Session.Logout();

    public void GoToHelpUrl()
    {
        if (HelpPage is { } page) Stage.Services.Machine.OpenPage(page);
    }

    void Hide() => Object.IsActive = false;

    void DelayedShow()
    {
        switch (SfsMediator.DisconnectionReason)
        {
            case DisconnectionTypes.GAME_ERROR:
                WaitForPlayer(OnPressReconnect, RetryAfterGameError);
                Wait(Show, SilentTryAfterGameError);
                break;
            case DisconnectionTypes.USER_LOGIN:
                Show();
                break;
            default:
                Wait(Show, SilentTry);
                break;
        }
    }

    void RenderMessage()
    {
        string? reason = SfsMediator.DisconnectionReason;
        Message.Text = reason switch
        {
            _ when KnownServers.HasMetStranger =>
                () => Trans.Vars(Trans.Reconnection.other_server, ("file", KnownServers.FileName)),
            DisconnectionTypes.GAME_ERROR => () => Trans.Reconnection.disconnexion_error_game,
            DisconnectionTypes.USER_LOGIN => () => Trans.Reconnection.logged_in_other_device,
            DisconnectionTypes.APPLICATION_ON_BACKGROUND_TIMEOUT => () => Trans.Reconnection.application_on_background_on_Webgl,
            _ => () => Trans.Reconnection.CONNECTION_FAIL,
        };
        LogoutButton.IsActive = reason == DisconnectionTypes.USER_LOGIN;
        HelpButton.IsActive = reason != DisconnectionTypes.USER_LOGIN && HelpPage != null;
    }

    // A new attempt cancels everything planned before it, because attempts would interrupt each other.
    void CancelWaits()
    {
        foreach (int wait in waits) Timer.ClearTimeout(wait);
        waits.Clear();
    }

    /// <summary>Runs an action after a delay, and not before the window is in the foreground.</summary>
    void WaitForPlayer(Action action, int millis) => Wait(() =>
    {
        if (SystemStatus.IsOnBackground()) WaitForPlayer(action, FirstTry);
        else action();
    }, millis);

    void Wait(Action action, int millis) => waits.Add(Timer.SetTimeout(action, millis));
}
