using Zorvanta.Game.Match;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Billiards;

/// <summary>Finds the player who is shown on each side of the screen.</summary>
public sealed class Seats(PlayerManager playerManager, ISession session)
{
    public PoolPlayer? Get(PlayerType side)
    {
        var players = playerManager.Players.OfType<PoolPlayer>();
        var mine = players.FirstOrDefault(player => player.Is(session.Player)) ?? players.FirstOrDefault();
        return side == PlayerType.PlayerA ? mine : players.FirstOrDefault(player => player != mine);
    }

    /// <summary>Whether the side's player began the match, and in carambole plays the white ball.</summary>
    public bool IsFirst(PlayerType side) => Get(side) == playerManager.GetPlayer(0);
}
