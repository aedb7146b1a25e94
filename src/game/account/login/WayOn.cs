using Zorvanta.Contract.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;

namespace Zorvanta.Game.Account;

/// <summary>Decides where the player goes on after a log-in, be it his first, another one or the way back to the server.</summary>
public sealed class WayOn(
    Session session, Login login, ISmartfoxServerMediator server, ISceneController sceneController, Reconnection reconnection,
    FirstScene firstScene, MyTimer timer)
{
    /// <param name="wished">The scene that the player has asked for; the empty text for none.</param>
    /// <param name="isRenewal">The same player has logged in anew, and stays where he is.</param>
    public void GoOn(LoginResult result, string wished, bool isRenewal) => timer.SetTimeout(() =>
    {
        if (result.IsGuest) GoOnAsGuest(isRefused: result.Errors.Count > 0);
        else if (isRenewal && !result.IsPlayingMatch && wished.Length == 0) login.FulfilWish();
        else GoOnAsPlayer(result.IsPlayingMatch, wished);
    }, 0, persistent: true); // A change of scene on its way must not keep the player from where he belongs.

    /// <summary>Who has a seat goes to his table. Then his own wish counts, and then where he was.</summary>
    void GoOnAsPlayer(bool hasSeat, string wished)
    {
        string before = reconnection.SceneBefore;
        // Only the way back after a lost line leads there, and not a later log-in.
        reconnection.ForgetSceneBefore();
        if (hasSeat) server.RequestEnterMatch();
        else if (wished.Length > 0) sceneController.Go(wished);
        else if (reconnection.ScenesToReturnTo.Contains(before)) sceneController.Go(before);
        else if (!firstScene.Enter()) sceneController.Go(LobbyScenes.Home);
    }

    /// <summary>
    /// Who starts the program has an account a moment later and plays. Whoever has logged out may choose, and whoever had an
    /// account here hears first why he can't go on with it.
    /// </summary>
    void GoOnAsGuest(bool isRefused)
    {
        if (sceneController.IsCurrentScene(StartScenes.Login)) return;
        // A start may take more than one connection.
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
            // Whoever logs in next may be somebody else.
            reconnection.ForgetSceneBefore();
            sceneController.Go(StartScenes.Login, atOnce: true);
        }
    }
}
