/*
 * Keeps a player's ball group and counts for the current match; PoolSeats passes them to the
 * rules, and MatchStatusHandle overwrites them when restoring a snapshot.
 */
using Zorvanta.Contract.Players;
using Zorvanta.Game.Players;
using Zorvanta.Physics;
using Zorvanta.Rules;

namespace Zorvanta.Game.Billiards;

/// <summary>A billiards player at the table.</summary>
public sealed class PoolPlayer(PlayerDto record, string zone) : GamePlayer(record, zone), IPoolPlayer
{
    public string BallType { get; set; } = PoolBall.TYPE_NONE;
    public int TurnCount { get; set; }
    public int CarambolesCount { get; set; }
    public int CarambolesPoints { get; set; }
}
