using Zorvanta.Game.Account;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Match;

/// <summary>Begins a match on this device with the game's first settings.</summary>
public sealed class OfflineMatchStarter(
    MatchSessionConfigurator configurator, ApplicationConfiguration config, MatchLauncher launcher,
    PlayerStatusManager playerStatus, AnalyticsManager analytics)
{
    public void Start()
    {
        configurator.SetUpOfflineMatch();
        configurator.SetMatchConfig(config.GetDefinition());
        configurator.SetNoConfigurableOfflinePlayerConfig();
        var match = configurator.GetMatch()!;
        playerStatus.UpdateOfflineMatchStatus();
        launcher.Launch(match);
        analytics.SendEvent(AnalyticsEvents.USER_START_OFFLINE_MATCH,
            ("mode_a", match.TypeModeA?.Name ?? ""), ("mode_b", match.TypeModeB?.Name ?? ""),
            ("mode_c", match.TypeModeC?.Name ?? ""), ("players_mode", match.PlayersMode?.Name ?? ""));
    }
}
