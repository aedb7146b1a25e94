namespace Zorvanta.Game.Kernel;

/// <summary>The chosen modes of a match or a challenge.</summary>
public sealed record MatchConfiguration(
    IGameMode TypeModeA, IPlayersMode? PlayersMode, IGameMode? TypeModeB = null, IGameMode? TypeModeC = null)
{
    /// <summary>What was chosen, the players mode at last.</summary>
    public IEnumerable<IConfigOption> Options =>
        new IConfigOption?[] { TypeModeA, TypeModeB, TypeModeC, PlayersMode }.OfType<IConfigOption>();
}
