/*
 * Moves the ball in hand to the position in Data, which must hold a HandBallAction.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Rules;

namespace Zorvanta.Game.Billiards;

public sealed class SimulateHandBallCommand(ITableScene scene) : Command
{
    public override void Execute()
    {
        var position = (HandBallAction)Data!;
        scene.BallOnHand.AnimateToCue(position.x, position.y);
    }
}
