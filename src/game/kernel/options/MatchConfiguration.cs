namespace Zorvanta.Game.Kernel;

/// <summary>The chosen modes of a match or a challenge.</summary>
public sealed record MatchConfiguration(
    IGameMode TypeModeA, IPlayersMode? PlayersMode, IGameMode? TypeModeB = null, IGameMode? TypeModeC = null)
{
    /// <summary>The chosen options. The players mode comes last.</summary>
    public IEnumerable<IConfigOption> Options =>
        new IConfigOption?[] { TypeModeA, TypeModeB, TypeModeC, PlayersMode }.OfType<IConfigOption>();
}
