using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Match;

/// <summary>Begins a match on this device with the game's first settings.</summary>
public sealed class OfflineMatchStarter(
    MatchSessionConfigurator configurator, ApplicationConfiguration config, MatchLauncher launcher)
{
    public void Start()
    {
        configurator.SetUpOfflineMatch();
        configurator.SetMatchConfig(config.GetDefinition());
        configurator.SetNoConfigurableOfflinePlayerConfig();
        launcher.Launch(configurator.GetMatch()!);
    }
}
