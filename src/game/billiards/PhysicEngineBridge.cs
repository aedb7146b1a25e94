using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Match;
using Zorvanta.Physics;

namespace Zorvanta.Game.Billiards;

/// <summary>Runs the table's physics, one step at each fixed step of the match, and tells the match what happens in it.</summary>
public sealed class PhysicEngineBridge
{
    /// <summary>More than any shot takes; a table that never rests must not hang the game.</summary>
    const int MaxStepsToRest = 1_000_000;

    static readonly TimeSpan SlowStep = TimeSpan.FromMilliseconds(16);

    readonly Dispatcher dispatcher;
    readonly PhysicEngine engine;
    readonly IPoolIdentifier poolIdentifier;
    readonly StateMachine stateMachine;
    readonly TimeProvider time;

    public PhysicEngineBridge(
        Dispatcher dispatcher, PhysicEngine engine, IPoolIdentifier poolIdentifier,
        StateMachine stateMachine, TimeProvider time)
    {
        this.dispatcher = dispatcher;
        this.engine = engine;
        this.poolIdentifier = poolIdentifier;
        this.stateMachine = stateMachine;
        this.time = time;
        dispatcher.AddListener(GameEvents.GAME_UPDATE, UpdatePhysicEngine);
    }

    /// <summary>With the collisions of one step.</summary>
    public Signal<IReadOnlyList<Collision>> Collided { get; } = new();

    /// <summary>A step took longer than the next one waits; with its milliseconds.</summary>
    public Signal<double> Slowed { get; } = new();

    /// <summary>A shot is on its way.</summary>
    public bool IsRunning { get; private set; } = true;

    public void EnablePhysic() => IsRunning = true;

    public void DisablePhysic() => IsRunning = false;

    /// <summary>Forgets the last shot.</summary>
    public void ResetPhysicCollisions() => engine.ResetCollisions();

    /// <summary>Plays a shot to its end at once. The analysis that follows it disables the physics.</summary>
    public void UpdatePhysicEngineToNextWorldSlept()
    {
        for (int i = 0; i < MaxStepsToRest && IsRunning; i++) UpdatePhysicEngine();
    }

    void UpdatePhysicEngine()
    {
        if (!IsRunning) return;
        long start = time.GetTimestamp();
        bool isAtRest = Step();
        var duration = time.GetElapsedTime(start);

        if (engine.StepCollisions.Count > 0)
        {
            dispatcher.Dispatch(GameEvents.STEP_COLLISIONS, engine.StepCollisions);
            Collided.Send(engine.StepCollisions);
        }
        if (duration > SlowStep)
        {
            dispatcher.Dispatch(GameEvents.SLOW_PHYSIC_STEP, duration.TotalMilliseconds);
            Slowed.Send(duration.TotalMilliseconds);
        }
        // Nobody waits for balls that roll under the table or spin on their spot.
        if (!isAtRest && engine.IsClothAtRest())
        {
            for (int i = 0; i < MaxStepsToRest && !isAtRest; i++) isAtRest = Step();
        }
        if (isAtRest && !stateMachine.IsMatchOver)
            dispatcher.Dispatch(GameEvents.GAME_STATE_ANALIZE_PHYSICS_RESULTS, engine.Collisions);
    }

    bool Step() => engine.Update(PoolTable.Step, enableCache: !poolIdentifier.IsCarambole);
}
