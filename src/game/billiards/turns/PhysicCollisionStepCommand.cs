using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Match;
using Zorvanta.Physics;

namespace Zorvanta.Game.Billiards;

/// <summary>The sounds of one physics step. A ball that falls into a pocket is heard when it is seen to fall.</summary>
public sealed class PhysicCollisionStepCommand(TableSounds sounds, StateMachine stateMachine, PoolBoardManager boardManager)
    : Command
{
    /// <summary>More sounds at once are noise.</summary>
    const int MaxSounds = 6;

    public override void Execute()
    {
        if (!stateMachine.IsCurrentState(GameEvents.GAME_STATE_STARTING_PHYSICS)) return;
        var collisions = ((List<Collision>)Data!).Take(MaxSounds).ToList();
        if (boardManager.IsBreakShot && collisions.Count(collision => collision.isBallCollision()) == MaxSounds)
        {
            sounds.Break(collisions.Max(collision => collision.force));
            return;
        }
        foreach (var collision in collisions)
        {
            // Several at one moment are one sound to the ear, and shouldn't be louder than the hardest alone.
            double force = collision.force / collisions.Count;
            if (collision.isBallCollision()) sounds.HitBall(force);
            else if (collision.type is Collision.COLLISION_BORDER or Collision.COLLISION_SEGMENT) sounds.HitCushion(force);
        }
    }
}
