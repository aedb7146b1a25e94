using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Match;
using Zorvanta.Physics;

namespace Zorvanta.Game.Billiards;

/// <summary>Deals out the groups of 8-ball.</summary>
public sealed class PlayerSetTypeCommand(PlayerManager playerManager) : Command
{
    public override void Execute()
    {
        var (player, ballType) = (PlayerSetEventData)Data!;
        string otherType = ballType == PoolBall.TYPE_SOLID ? PoolBall.TYPE_STRIPED : PoolBall.TYPE_SOLID;
        foreach (var seat in playerManager.Players.Cast<PoolPlayer>())
            seat.BallType = seat == player ? ballType : otherType;
    }
}
