namespace Zorvanta.Game.Kernel;

/// <summary>
/// Every change of scene. Most take 200 ms, in which the curtain closes; the scenes around the log-in are entered at once.
/// </summary>
public interface ISceneController
{
    ISceneChangeInfo SceneChangeInfo { get; }

    /// <summary>Where the player was when the connection was lost; the empty text when nowhere to return to.</summary>
    string SceneBeforeDisconnect { get; }

    void ClearSceneBeforeDisconnect();

    bool IsCurrentScene(string? sceneName);

    void GoToSetAtlas();
    void GoToLogin();
    void GoToUpgradeApplication();
    void GoToCompleteRegister();

    /// <summary>
    /// Goes home; the home scene finds the data, such as the result of a match, in <see cref="ICrossSceneData"/>.
    /// </summary>
    void GoToHome(object? data = null);

    void GoToReconnecting();
    void GoToResyncronizer();
    void GoToMatch();
    void GoToDebugMatch();
    void GoToMatchChangeRound();
    void GoToCustomPlayers();
    void GoToCustomMatchOnline();
    void GoToCustomVenue();
    void GoToCustomMatchOffline();
    void GoToUsersList();
    void GoToLimbo();
    void GoToMoreGames();
    void GoToAvatarometer();
    void GoToSlots();
    void GoToSlotsVenue(string venueName);

    /// <summary>Loads a scene by name, whatever stands in its way.</summary>
    void ForceChangeScene(string sceneName);
}
