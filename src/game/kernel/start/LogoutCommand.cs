using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Net;

namespace Zorvanta.Game.Kernel;

/// <summary>
/// Closes the curtain and, once it hides the old player's screen, logs in as a new guest. What belonged to the player is
/// cleared by the subsystems' own commands.
/// </summary>
public sealed class LogoutCommand : RawCommand
{
    const int LoginDelay = 1500;

    [Inject] public ISmartfoxServerMediator SfsMediator { get; set; } = null!;
    [Inject] public ISceneController SceneController { get; set; } = null!;
    [Inject] public SceneTransitionService SceneTransitionService { get; set; } = null!;
    [Inject] public LogoutState State { get; set; } = null!;
    [Inject] public MyTimer Timer { get; set; } = null!;

    public override void Run()
    {
        SceneController.ClearSceneBeforeDisconnect();
        if (State.IsLoggingOut) return;
        State.IsLoggingOut = true;
        SceneTransitionService.CloseAnimation();
        // Persistent: a scene change in between must not leave the player logged out for good.
        Timer.SetTimeout(Login, LoginDelay, persistent: true);
    }

    void Login()
    {
        State.IsLoggingOut = false;
        if (SfsMediator.IsConnected()) SfsMediator.SubmitGuestLogin();
        else SfsMediator.Reconnect();
    }
}
