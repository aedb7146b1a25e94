using Zorvanta.Contract.Players;
using Zorvanta.Game.Players;
using Zorvanta.Physics;

namespace Zorvanta.Game.Billiards;

/// <summary>A seat at the table and what it has reached so far.</summary>
public sealed class PoolPlayer(PlayerDto record, string zone) : GamePlayer(record, zone)
{
    /// <summary>The seat's group in 8-ball: "none" until it is decided, then "solid" or "striped".</summary>
    public string BallType { get; set; } = PoolBall.TYPE_NONE;

    /// <summary>Finished turns; a turn that goes on after a point counts once.</summary>
    public int TurnCount { get; set; }

    /// <summary>Shots that scored.</summary>
    public int CarambolesCount { get; set; }

    /// <summary>Points of the French mode.</summary>
    public int CarambolesPoints { get; set; }

    public bool HasBallType => BallType is PoolBall.TYPE_SOLID or PoolBall.TYPE_STRIPED;
}
