using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Match;

public sealed class MatchConfigurationFactory(ApplicationConfiguration appConfig)
{
    /// <summary>
    /// Creates a configuration from the first option of each field. Null without a first game mode or a players mode.
    /// </summary>
    public MatchConfiguration? Create(IConfigDefinition config)
    {
        var modeB = Chosen(TypeBField.NAME) as IGameMode;
        // A third mode has a meaning only beside a second one.
        var modeC = modeB == null ? null : Chosen(TypeCField.NAME) as IGameMode;
        return Chosen(TypeAField.NAME) is IGameMode modeA && Chosen(PlayersField.NAME) is IPlayersMode playersMode
            ? new(modeA, playersMode, modeB, modeC)
            : null;

        IConfigOption? Chosen(string fieldName) => config.GetField(fieldName)?.GetDefaultOption();
    }

    /// <summary>Creates a configuration from the names of its modes. Null unless there are one to three game modes.</summary>
    public MatchConfiguration? Create(IEnumerable<string> gameModeNames)
    {
        string[] names = [.. gameModeNames];
        IGameMode[] modes = [.. names.Select(appConfig.FindGameMode).OfType<IGameMode>()];
        var playersMode = names.Select(appConfig.FindPlayerMode).LastOrDefault(mode => mode != null);
        return modes.Length is >= 1 and <= 3
            ? new(modes[0], playersMode, modes.ElementAtOrDefault(1), modes.ElementAtOrDefault(2))
            : null;
    }
}
