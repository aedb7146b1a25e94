using Zorvanta.Contract;
using Zorvanta.Game.Account;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

/// <summary>Starts offline matches.</summary>
public sealed class OfflineMatchStarter(
    MatchSessionConfigurator configurator, ApplicationConfiguration config, MatchLauncher launcher,
    ISceneController sceneController, PlayerStatusManager playerStatus, AnalyticsManager analytics)
{
    /// <summary>
    /// The name of an offline match on buttons. In carambole two people take turns, as the computer doesn't play it offline.
    /// </summary>
    public static string NameIn(string zone) =>
        zone == GameZone.Carambole ? Trans.HomeButtons.PLAY_FOR_TWO : Trans.HomeButtons.PLAY_OFFLINE;

    /// <summary>Lets the player choose the mode and the opponents, as far as there is a choice.</summary>
    public void Choose()
    {
        // Keeps the players of an online match that is about to begin or still running.
        if (sceneController.IsNeededAtTable) return;
        configurator.SetUpOfflineMatch();
        sceneController.Go(config.IsThereOptionsToConfig() ? LobbyScenes.CustomMatch : LobbyScenes.CustomPlayers);
    }

    /// <summary>Sets up an offline match with the default modes.</summary>
    public void SetUp()
    {
        configurator.SetUpOfflineMatch();
        configurator.SetMatchConfig(config.GetDefinition());
    }

    /// <summary>Starts an offline match with the default settings, without asking.</summary>
    public void Start()
    {
        SetUp();
        configurator.SetNoConfigurableOfflinePlayerConfig();
        Launch();
    }

    /// <summary>Starts the match that has been set up.</summary>
    public void Launch()
    {
        var match = configurator.GetMatch()!;
        playerStatus.UpdateOfflineMatchStatus();
        launcher.Launch(match);
        analytics.SendMatchStart(AnalyticsEvents.USER_START_OFFLINE_MATCH, match);
    }
}
