/*
 * Checks that a configuration finds its modes by exact, case-sensitive name and can tell whether
 * the player has anything to choose. The first test adds modes step by step and reads the answers
 * after each step. The second hands a ready definition to a bare configuration and looks at which
 * fields it has afterwards.
 */
using Zorvanta.Contract;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Tests.Kernel;

public sealed class ConfigurationTest
{
    [Fact]
    public void KnowsItsModesByFieldAndName()
    {
        var config = new TestConfiguration();
        Assert.True(config.HasMatchSettingsToConfig());
        Assert.False(config.IsThereOptionsToConfig());

        config.AddPlayersMode(new Players2Mode()).AddGameModeA(new GameMode("carambole"));
        // One player mode and one game mode leave nothing to choose, so this turns false; the
        // second game mode below turns it true again.
        Assert.False(config.HasMatchSettingsToConfig());
        Assert.True(config.IsThereOptionsToConfig());

        config.AddGameModeA(new GameMode("frenchBilliard"));
        Assert.True(config.HasMatchSettingsToConfig());
        Assert.Equal("carambole", config.GetDefaultGameModeA()!.Name);
        Assert.Equal("frenchBilliard", config.FindGameMode("frenchBilliard")!.Name);
        Assert.Null(config.FindGameMode("FrenchBilliard"));
        Assert.Equal(2, config.FindPlayerMode(Players2Mode.NAME)!.GetNumberPlayers());
    }

    [Fact]
    public void TakesOverTheFieldsOfASetUpAndNoOthers()
    {
        var chosen = new TypeBField();
        chosen.AddOption(new GameMode("short"));
        var config = new GameConfigBase();
        config.SetConfigDefinition(new ConfigDefinition().AddField(chosen));
        // The definition handed over holds a single field, yet the configuration ends up with its
        // four fields in this order.
        Assert.Equal(["modeA", "modeB", "modeC", "playersModes"], config.GetDefinition().GetFields().Select(field => field.Name));
        Assert.Same(chosen, config.GetDefinition().GetField("modeB"));
    }

    sealed class TestConfiguration(string zone = GameZone.Carambole)
        : ApplicationConfiguration(new SFSConfig(new GameSettings { Zone = zone }));
}
