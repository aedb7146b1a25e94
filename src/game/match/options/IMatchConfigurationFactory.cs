using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Match;

public interface IMatchConfigurationFactory
{
    /// <summary>Takes the first option of each field; none without a first game mode or a players mode.</summary>
    MatchConfiguration? Create(IConfigDefinition config);

    /// <summary>Takes the modes by their names; none unless there are one to three game modes.</summary>
    MatchConfiguration? Create(IEnumerable<string> gameModeNames);
}
