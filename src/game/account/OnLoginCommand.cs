using Zorvanta.Contract;
using Zorvanta.Contract.Account;
using Zorvanta.Contract.Chat;
using Zorvanta.Contract.Economy;
using Zorvanta.Contract.Players;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Account;

/// <summary>The server has answered the log-in: the session begins, and the player goes on to where he belongs.</summary>
public sealed class OnLoginCommand(
    Session session, Login login, Settings settings, LoginParts parts,
    ISmartfoxServerMediator sfsMediator, ISceneController sceneController, Reconnection reconnection, FirstScene firstScene,
    INotificationPanelLauncher notifications, ILoaderPanelLauncher loader, LiveRegisterLauncher liveRegister,
    ApplicationConfiguration appConfig, MyTimer timer, AccountAnswers answers) : Command
{
    const int ErrorDelay = 250;

    public override void Execute()
    {
        loader.Hide();
        bool isRenewal = login.Finish();
        string nextScene = login.TakeNextScene();
        var result = parts.Read<LoginResult>(((SfsObject)Data!).TryGet<string>(LoginResult.Key, out string? text) ? text : null);
        if (result.Errors.Contains(LoginCode.LOGIN_ERROR_MIN_CLIENT_VERSION))
        {
            sfsMediator.Destroy();
            sceneController.Go(StartScenes.UpgradeApp, atOnce: true);
            return;
        }
        if (result.Errors.Count > 0) login.GoOnAfterLogin("");
        if (result.Errors.Count > 0 && login.TakeBack())
        {
            answers.LoginRefused.Send(result);
            return;
        }
        var record = parts.Read<PlayerDto>(result.PlayerData);
        if (record.username.Length == 0)
        {
            // Nobody has logged in: only a new connection leads on from here.
            sfsMediator.Disconnect(DisconnectionTypes.CONNECTION_FAIL);
            return;
        }
        sfsMediator.ResetDisconnectReason();
        bool hasLeft = session.HasLeft;
        session.SavePlayer(new SessionPlayer(record, appConfig.AppZone, result)
        {
            SortedPhrases = [.. parts.Read<List<PhraseDto>>(result.SortPhrases)
                .Where(phrase => PhraseSet.Find(appConfig.Products, phrase.n) != null)],
        });
        settings.Begin(result.IsGuest
            ? new() { language = Trans.Localizer.Language } : parts.Read<SessionSettingsDto>(result.Settings));
        session.Began.Send(result);

        if (result.Errors.Count > 0) OnError(result);
        // A change of scene on its way must not keep the player from where he belongs.
        if (result.IsGuest) timer.SetTimeout(() => GoOnAsGuest(result.Errors, hasLeft), 0, persistent: true);
        else if (!isRenewal || result.IsPlayingMatch || nextScene.Length > 0)
            timer.SetTimeout(() => GoOn(result.IsPlayingMatch, nextScene), 0, persistent: true);
        else timer.SetTimeout(() => login.FulfilWish(), 0, persistent: true);
        if (result.IsGuest) return;
        session.LoggedIn.Send(result);
    }

    void OnError(LoginResult result)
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
        }, ErrorDelay, persistent: true);
    }

    /// <summary>Whoever has a password comes back by it; a guest's account had no other way in than this device.</summary>
    void TellThatStoredLoginIsOver(string name)
    {
        bool isGuest = PlayerName.IsGuest(name);
        string text = isGuest ? Trans.Login.error_stored_guest : Trans.Login.error_stored_login;
        notifications.Prompt(Trans.Vars(text, ("name", PlayerNames.Shown(name))), () =>
        {
            if (!isGuest) liveRegister.LaunchLogin(name);
        });
    }

    /// <summary>Who starts the program has an account a moment later and plays; whoever has logged out may choose.</summary>
    void GoOnAsGuest(List<string> errors, bool hasLeft)
    {
        if (sceneController.IsCurrentScene(StartScenes.Login)) return;
        // A start may take more than one connection.
        bool isStart = sceneController.IsCurrentScene(StartScenes.SetAtlas)
            || errors.Count == 0 && !hasLeft && sceneController.IsCurrentScene(Reconnection.Scene);
        if (!sfsMediator.IsPrivate)
        {
            sceneController.Go(LobbyScenes.Home);
        }
        else if (isStart && errors.Count == 0)
        {
            // Whoever had an account here hears first why he can't go on with it.
            login.SubmitGuest();
        }
        else
        {
            // Whoever logs in next may be somebody else.
            reconnection.ForgetSceneBefore();
            sceneController.Go(StartScenes.Login, atOnce: true);
        }
    }

    void GoOn(bool isPlayingMatch, string nextScene)
    {
        string before = reconnection.SceneBefore;
        // Only the way back after a lost line leads there, and not a later log-in.
        reconnection.ForgetSceneBefore();
        if (isPlayingMatch) sfsMediator.RequestEnterMatch();
        else if (nextScene.Length > 0) sceneController.Go(nextScene);
        else if (reconnection.ScenesToReturnTo.Contains(before)) sceneController.Go(before);
        else if (!firstScene.Enter()) sceneController.Go(LobbyScenes.Home);
    }
}
