using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Kernel;

public sealed class SceneController(
    Stage stage, MyTimer timer, ApplicationConfiguration config, ICrossSceneData crossSceneData,
    Context context, Log log) : ISceneController
{
    public const string PRELOAD_SCENE_NAME = "Preload";
    public const string SETATLAS_SCENE_NAME = "SetAtlas";
    public const string LOGIN_SCENE_NAME = "Login";
    public const string UPGRADE_APPLICATION_NAME = "UpgradeApp";
    public const string COMPLETE_REGISTER = "CompleteRegister";
    public const string HOME_SCENE_NAME = "Home";
    public const string MATCH_SCENE_NAME = "Match";
    public const string MATCH_CHANGE_ROUND_SCENE_NAME = "ChangeRound";
    public const string MATCH_DEBUG_SCENE_NAME = "DebugMatch";
    public const string CUSTOM_MATCH_SCENE_NAME = "CustomMatch";
    public const string CUSTOM_VENUE_SCENE_NAME = "CustomVenue";
    public const string CUSTOM_PLAYERS_SCENE_NAME = "CustomPlayers";
    public const string LIMBO_SCENE_NAME = "Limbo";
    public const string RESYNCRONIZER_SCENE_NAME = "Resyncronizer";
    public const string RESCONNECTION_SCENE_NAME = "ReconnectionScene";
    public const string USERLIST_SCENE_NAME = "UsersList";
    public const string MOREGAMES_SCENE_NAME = "MoreGames";
    public const string AVATAROMETER_SCENE_NAME = "Avatarometer";
    public const string SLOTS_SCENE_NAME = "SlotsHome";
    public const string SLOTS_SCENE_PREFIX = "Slots";

    /// <summary>Milliseconds in which the curtain closes before the scene goes.</summary>
    const int AsyncLoadSceneTime = 200;

    int pendingLoad;

    public ISceneChangeInfo SceneChangeInfo { get; } = new SceneChangeInfo();

    public string SceneBeforeDisconnect { get; private set; } = "";

    public void ClearSceneBeforeDisconnect() => SceneBeforeDisconnect = "";

    public bool IsCurrentScene(string? sceneName) => sceneName == SceneChangeInfo.NextScene;

    public void GoToSetAtlas() => Go(SETATLAS_SCENE_NAME);

    public void GoToLogin() => Go(LOGIN_SCENE_NAME, atOnce: true);

    public void GoToUpgradeApplication() => Go(UPGRADE_APPLICATION_NAME, atOnce: true);

    public void GoToCompleteRegister() => Go(COMPLETE_REGISTER, atOnce: true);

    public void GoToHome(object? data = null)
    {
        if (data != null) crossSceneData.PushData(data);
        Go(HOME_SCENE_NAME);
    }

    public void GoToReconnecting()
    {
        if (stage.SceneName != RESCONNECTION_SCENE_NAME) SceneBeforeDisconnect = stage.SceneName;
        Go(RESCONNECTION_SCENE_NAME);
    }

    public void GoToResyncronizer() => Go(RESYNCRONIZER_SCENE_NAME);

    public void GoToMatch() => Go(MATCH_SCENE_NAME);

    public void GoToDebugMatch() => Go(MATCH_DEBUG_SCENE_NAME);

    public void GoToMatchChangeRound() => Go(MATCH_CHANGE_ROUND_SCENE_NAME);

    public void GoToCustomPlayers() => Go(CUSTOM_PLAYERS_SCENE_NAME);

    public void GoToCustomMatchOnline() => Go(config.IsThereOptionsToConfig() ? CUSTOM_MATCH_SCENE_NAME : LIMBO_SCENE_NAME);

    public void GoToCustomVenue() => Go(CUSTOM_VENUE_SCENE_NAME);

    public void GoToCustomMatchOffline() =>
        Go(config.IsThereOptionsToConfig() ? CUSTOM_MATCH_SCENE_NAME : CUSTOM_PLAYERS_SCENE_NAME);

    public void GoToUsersList() => Go(USERLIST_SCENE_NAME);

    public void GoToLimbo() => Go(LIMBO_SCENE_NAME);

    public void GoToMoreGames() => Go(MOREGAMES_SCENE_NAME);

    public void GoToAvatarometer() => Go(AVATAROMETER_SCENE_NAME);

    public void GoToSlots() => Go(SLOTS_SCENE_NAME);

    public void GoToSlotsVenue(string venueName) =>
        Go(SLOTS_SCENE_PREFIX + venueName[..1].ToUpperInvariant() + venueName[1..]);

    public void ForceChangeScene(string sceneName) => LoadLater(sceneName);

    void Go(string sceneName, bool atOnce = false)
    {
        if (!stage.Scenes.ContainsKey(sceneName))
        {
            log.Error($"The game has no scene \"{sceneName}\" yet.");
            return;
        }

        SceneChangeInfo.UpdateNextScene(sceneName);
        context.Dispatcher.Dispatch(CoreEvents.PRE_EXIT_SCENE, SceneChangeInfo);
        // The last request wins, whatever was on its way.
        timer.ClearTimeout(pendingLoad);
        pendingLoad = timer.Defer(() =>
        {
            // At the start there is nothing yet that the curtain would have to hide.
            if (atOnce || stage.SceneName is PRELOAD_SCENE_NAME or SETATLAS_SCENE_NAME) Load(sceneName);
            else LoadLater(sceneName);
        });
    }

    void LoadLater(string sceneName)
    {
        timer.ClearTimeout(pendingLoad);
        pendingLoad = timer.SetTimeout(() => Load(sceneName), AsyncLoadSceneTime);
    }

    void Load(string sceneName)
    {
        context.Dispatcher.Dispatch(CoreEvents.EXIT_SCENE);
        timer.ClearScene();
        stage.LoadScene(sceneName);
    }
}
