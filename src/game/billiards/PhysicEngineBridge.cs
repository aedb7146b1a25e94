using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Match;
using Zorvanta.Physics;

namespace Zorvanta.Game.Billiards;

/// <summary>Runs the table's physics, one step at each fixed step of the match, until the balls are at rest.</summary>
public sealed class PhysicEngineBridge(
    PhysicEngine engine, IPoolIdentifier poolIdentifier, StateMachine stateMachine, TimeProvider time)
{
    /// <summary>More steps than any shot takes. Without this limit, balls that never come to rest would hang the game.</summary>
    const int MaxStepsToRest = 1_000_000;

    static readonly TimeSpan SlowStep = TimeSpan.FromMilliseconds(16);

    /// <summary>Sent with the collisions of one step.</summary>
    public Signal<IReadOnlyList<Collision>> Collided { get; } = new();

    /// <summary>Sent when a step took too long, with its duration in milliseconds.</summary>
    public Signal<double> Slowed { get; } = new();

    /// <summary>Whether a shot is being played.</summary>
    public bool IsRunning { get; private set; }

    /// <summary>All collisions of the current shot.</summary>
    public List<Collision> Collisions => engine.Collisions;

    public void EnablePhysic() => IsRunning = true;

    public void DisablePhysic() => IsRunning = false;

    /// <summary>Removes the collisions of the last shot.</summary>
    public void ResetPhysicCollisions() => engine.ResetCollisions();

    /// <summary>Plays a shot to its end at once.</summary>
    public void UpdatePhysicEngineToNextWorldSlept()
    {
        for (int i = 0; i < MaxStepsToRest && IsRunning; i++) UpdatePhysicEngine();
    }

    public void UpdatePhysicEngine()
    {
        if (!IsRunning) return;
        long start = time.GetTimestamp();
        bool isAtRest = Step();
        var duration = time.GetElapsedTime(start);
        if (engine.StepCollisions.Count > 0) Collided.Send(engine.StepCollisions);
        if (duration > SlowStep) Slowed.Send(duration.TotalMilliseconds);
        // Balls that roll inside the table or spin on the spot no longer matter, so their remaining steps run at once.
        if (!isAtRest && engine.IsClothAtRest())
        {
            for (int i = 0; i < MaxStepsToRest && !isAtRest; i++) isAtRest = Step();
        }
        if (!isAtRest) return;
        DisablePhysic();
        stateMachine.GoTo<PhysicAnalizeCommand>();
    }

    bool Step() => engine.Update(PoolTable.Step, enableCache: !poolIdentifier.IsCarambole);
}
