using Zorvanta.Contract.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Account;

/// <summary>What the game does and says when the server lets somebody in as a guest alone, or not at all.</summary>
public sealed class LoginTrouble(
    Login login, AccountAnswers answers, ISmartfoxServerMediator server, ISceneController sceneController,
    INotificationPanelLauncher notifications, LiveRegisterLauncher liveRegister, MyTimer timer)
{
    /// <summary>Milliseconds in which the player sees where he is.</summary>
    const int Delay = 250;

    /// <summary>Whether no session begins: this version is too old, or whoever played here before goes on.</summary>
    public bool EndsLogin(LoginResult result)
    {
        if (result.Errors.Contains(LoginCode.LOGIN_ERROR_MIN_CLIENT_VERSION))
        {
            // In this order: without a line no scene but the one that waits for it can be reached.
            sceneController.Go(StartScenes.UpgradeApp, atOnce: true);
            server.Destroy();
            return true;
        }
        if (result.Errors.Count == 0) return false;
        login.GoOnAfterLogin("");
        if (!login.TakeBack()) return false;
        answers.LoginRefused.Send(result);
        return true;
    }

    /// <summary>A form says it itself.</summary>
    public void Explain(LoginResult result)
    {
        if (result.Errors.Contains(LoginCode.LOGIN_ERROR_BAD_CREDENTIAL)) login.Refuse();
        answers.LoginRefused.Send(result);
        if (login.IsByPassword) return;
        timer.SetTimeout(() =>
        {
            if (!sceneController.IsCurrentScene(StartScenes.Login)) return;
            if (result.Errors.Contains(LoginCode.LOGIN_ERROR_USER_DISABLED))
                notifications.Prompt(Trans.Login.error_login_user_disabled);
            else TellThatStoredLoginIsOver(login.SubmittedName);
        }, Delay, persistent: true);
    }

    /// <summary>Whoever has a password comes back by it; hardly any guest has one.</summary>
    void TellThatStoredLoginIsOver(string name)
    {
        bool isGuest = PlayerName.IsGuest(name);
        string text = isGuest ? Trans.Login.error_stored_guest : Trans.Login.error_stored_login;
        notifications.Prompt(Trans.Vars(text, ("name", PlayerNames.Shown(name))), () =>
        {
            if (!isGuest) liveRegister.LaunchLogin(name);
        });
    }
}
