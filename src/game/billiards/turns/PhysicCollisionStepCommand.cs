using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Match;
using Zorvanta.Game.Ui;
using Zorvanta.Physics;

namespace Zorvanta.Game.Billiards;

/// <summary>The sounds of one physics step.</summary>
public sealed class PhysicCollisionStepCommand(IFXManager fxManager, StateMachine stateMachine, PoolBoardManager boardManager)
    : Command
{
    /// <summary>More sounds at once are noise.</summary>
    const int MaxSounds = 6;

    public override void Execute()
    {
        if (!stateMachine.IsCurrentState(GameEvents.GAME_STATE_STARTING_PHYSICS)) return;
        var collisions = ((List<Collision>)Data!).Take(MaxSounds).ToList();
        int ballCollisions = collisions.Count(collision => collision.isBallCollision());
        if (boardManager.IsBreakShot && ballCollisions == MaxSounds)
        {
            fxManager.Play(FXConst.Breaking, 0.4f, unique: true);
            return;
        }
        foreach (var collision in collisions) Play(collision);
    }

    void Play(Collision collision)
    {
        float force = (float)collision.force;
        switch (collision.type)
        {
            case Collision.COLLISION_BALL:
                fxManager.Play(FXConst.Ball_Hit_Ball_Soft, force * 0.5f, unique: false);
                break;
            case Collision.COLLISION_BORDER or Collision.COLLISION_SEGMENT:
                fxManager.Play(FXConst.Table_Rail, force * 0.8f, unique: false);
                break;
            case Collision.COLLISION_HOLE:
                fxManager.Play(FXConst.Pocketing_Ball, 0.15f, unique: true);
                break;
        }
    }
}
