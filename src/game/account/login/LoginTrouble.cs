using Zorvanta.Contract.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Account;

/// <summary>Handles a refused log-in, after which the player is only a guest or not logged in at all.</summary>
public sealed class LoginTrouble(
    Login login, AccountAnswers answers, ISmartfoxServerMediator server, ISceneController sceneController,
    INotificationPanelLauncher notifications, LiveRegisterLauncher liveRegister, MyTimer timer)
{
    /// <summary>Milliseconds before the message appears, so that the player sees the scene first.</summary>
    const int Delay = 250;

    /// <summary>
    /// Returns whether no new session begins, because this version is too old or the previous player continues.
    /// </summary>
    public bool EndsLogin(LoginResult result)
    {
        if (result.Errors.Contains(LoginCode.LOGIN_ERROR_MIN_CLIENT_VERSION))
        {
            // Open the scene before disconnecting: without a connection, no other scene than this one can be opened.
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

    /// <summary>Tells the player why the log-in was refused. After a typed password, the form does that itself.</summary>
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

    /// <summary>Offers to log in by password, except for guests, who hardly ever have one.</summary>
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
