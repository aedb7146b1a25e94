using Zorvanta.Contract.Match;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Challenges;

/// <summary>One player's wish to play another.</summary>
/// <param name="IsMine">The player at this device has sent it.</param>
/// <param name="IsRematch">They have just played; the id is that of their match.</param>
public sealed record Challenge(string Id, Player Opponent, Venue Venue, IGameMode Mode, bool IsMine, bool IsRematch = false);
