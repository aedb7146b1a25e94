using Zorvanta.Contract.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;

namespace Zorvanta.Game.Account;

/// <summary>Decides which scene follows a log-in or a reconnection.</summary>
public sealed class WayOn(
    Session session, Login login, ISmartfoxServerMediator server, ISceneController sceneController, Reconnection reconnection,
    FirstScene firstScene, MyTimer timer)
{
    /// <param name="wished">The scene that the player wanted to open, or an empty string.</param>
    /// <param name="isRenewal">Whether the same player has only logged in again. They stay in the current scene.</param>
    public void GoOn(LoginResult result, string wished, bool isRenewal) => timer.SetTimeout(() =>
    {
        if (result.IsGuest) GoOnAsGuest(isRefused: result.Errors.Count > 0);
        else if (isRenewal && !result.IsPlayingMatch && wished.Length == 0) login.FulfilWish();
        else GoOnAsPlayer(result.IsPlayingMatch, wished);
    }, 0, persistent: true); // Persistent, because a change of scene may be in progress.

    /// <summary>
    /// Opens the running match if the player has a seat in one. Otherwise the scene they wanted, or the one before the
    /// reconnection.
    /// </summary>
    void GoOnAsPlayer(bool hasSeat, string wished)
    {
        string before = reconnection.SceneBefore;
        // Only a reconnection leads back to that scene, not a later log-in.
        reconnection.ForgetSceneBefore();
        if (hasSeat) server.RequestEnterMatch();
        else if (wished.Length > 0) sceneController.Go(wished);
        else if (reconnection.ScenesToReturnTo.Contains(before)) sceneController.Go(before);
        else if (!firstScene.Enter()) sceneController.Go(LobbyScenes.Home);
    }

    /// <summary>
    /// At the start of the program, a guest gets an account and can play at once. After a log-out or a refused log-in, the player
    /// chooses how to continue.
    /// </summary>
    void GoOnAsGuest(bool isRefused)
    {
        if (sceneController.IsCurrentScene(StartScenes.Login)) return;
        // The first log-in may need more than one connection.
        bool isStart = sceneController.IsCurrentScene(StartScenes.SetAtlas) || sceneController.IsCurrentScene(Reconnection.Scene);
        bool mayChoose = isRefused || session.HasLeft || reconnection.SceneBefore == StartScenes.Login;
        if (!server.IsPrivate)
        {
            sceneController.Go(LobbyScenes.Home);
        }
        else if (isStart && !mayChoose)
        {
            login.SubmitGuest();
        }
        else
        {
            // The next player to log in may be another one.
            reconnection.ForgetSceneBefore();
            sceneController.Go(StartScenes.Login, atOnce: true);
        }
    }
}
