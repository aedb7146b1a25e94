using Zorvanta.Contract.Match;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Tests.Match;

/// <summary>The smallest game that has turns: players add numbers, and the one who reaches ten wins.</summary>
sealed class CountingConfiguration : ApplicationConfiguration
{
    public const string Mode = "counting";

    public CountingConfiguration(ISFSConfig config) : base(config)
    {
        AddPlayersMode(new Players2Mode());
        AddGameModeA(new GameMode(Mode));
        RegisterAction<BeginAction>();
        RegisterAction<CountAction>();
        AddVenue(new PassportVenue());
        AddVenue(new TuristVenue());
    }
}
