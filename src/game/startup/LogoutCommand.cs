using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;

namespace Zorvanta.Game.Startup;

/// <summary>
/// Closes the curtain and, once it hides the old player's screen, logs in as a new guest. Each subsystem clears the old player's
/// data with a command of its own.
/// </summary>
public sealed class LogoutCommand(
    ISmartfoxServerMediator sfsMediator, Reconnection reconnection,
    SceneTransitionService sceneTransitionService, LogoutState state, MyTimer timer) : Command
{
    const int LoginDelay = 1500;

    public override void Execute()
    {
        reconnection.ForgetSceneBefore();
        if (state.IsLoggingOut) return;
        state.IsLoggingOut = true;
        sceneTransitionService.CloseAnimation();
        // Persistent: a scene change in between must not leave the player logged out for good.
        timer.SetTimeout(Login, LoginDelay, persistent: true);
    }

    void Login()
    {
        state.IsLoggingOut = false;
        if (sfsMediator.IsConnected()) sfsMediator.SubmitGuestLogin();
        else sfsMediator.Reconnect();
    }
}
