
namespace Zorvanta.Game.Kernel;

/// <summary>The chosen modes of a match or a challenge.</summary>
public sealed record MatchConfiguration(
    IGameMode TypeModeA, IPlayersMode? PlayersMode, IGameMode? TypeModeB = null, IGameMode? TypeModeC = null);
