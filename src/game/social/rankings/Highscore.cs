using Zorvanta.Game.Players;

namespace Zorvanta.Game.Social;

/// <summary>A row of a ranking.</summary>
/// <param name="Position">1 is the best.</param>
public sealed record Highscore(long Position, long Points, Player Player);
