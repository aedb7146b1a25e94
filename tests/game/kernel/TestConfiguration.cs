/*
 * Registers a small fixed set of modes, which TestGame shares as the game's
 * ApplicationConfiguration.
 */
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Tests.Kernel;

sealed class TestConfiguration : ApplicationConfiguration
{
    public TestConfiguration(ISFSConfig config) : base(config) =>
        AddPlayersMode(new Players2Mode()).AddGameModeA(new GameMode("carambole")).AddGameModeA(new GameMode("frenchBilliard"));
}
