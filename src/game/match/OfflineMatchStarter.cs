using Zorvanta.Contract;
using Zorvanta.Game.Account;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

/// <summary>Begins matches on this device.</summary>
public sealed class OfflineMatchStarter(
    MatchSessionConfigurator configurator, ApplicationConfiguration config, MatchLauncher launcher,
    ISceneController sceneController, PlayerStatusManager playerStatus, AnalyticsManager analytics)
{
    /// <summary>What it is called: at carambole the computer doesn't play, and two people take turns.</summary>
    public static string NameIn(string zone) =>
        zone == GameZone.Carambole ? Trans.HomeButtons.PLAY_FOR_TWO : Trans.HomeButtons.PLAY_OFFLINE;

    /// <summary>Lets the player choose the game and who sits at the table, as far as there is a choice.</summary>
    public void Choose()
    {
        // The match that begins or goes on keeps its players.
        if (sceneController.IsExpected) return;
        configurator.SetUpOfflineMatch();
        sceneController.Go(config.IsThereOptionsToConfig() ? LobbyScenes.CustomMatch : LobbyScenes.CustomPlayers);
    }

    /// <summary>Sets up what is usual.</summary>
    public void SetUp()
    {
        configurator.SetUpOfflineMatch();
        configurator.SetMatchConfig(config.GetDefinition());
    }

    /// <summary>Plays what is usual, without any question.</summary>
    public void Start()
    {
        SetUp();
        configurator.SetNoConfigurableOfflinePlayerConfig();
        Launch();
    }

    /// <summary>Begins the match that has been set up.</summary>
    public void Launch()
    {
        var match = configurator.GetMatch()!;
        playerStatus.UpdateOfflineMatchStatus();
        launcher.Launch(match);
        analytics.SendMatchStart(AnalyticsEvents.USER_START_OFFLINE_MATCH, match);
    }
}
