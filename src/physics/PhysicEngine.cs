using System.Diagnostics;

namespace Zorvanta.Physics;

public sealed class PhysicEngine(PhysicConfig config) : IPhysicEngine
{
    const double SLOW_STEP_MILLISECONDS = 16;

    readonly MotionManager motionManager = new(config);
    readonly CollisionManager collisionManager = new(config);
    readonly ReactionManager reactionManager = new(config);
    readonly List<ICollision> collisionCollection = [];
    readonly List<ICollision> StepCollisions = [];
    IBall[] balls = [];
    IBall[] simulationBalls = [];
    ISegment[] segments = [];
    IHole[] holes = [];
    ISurface[] surfaces = [];

    public PhysicDispatcher dispatcher { get; } = new();

    public void Update(double deltaTime, bool enableCache)
    {
        // Reading the clock takes a good part of a step, and the computer opponents run millions of them.
        var start = dispatcher.HasListener(PhysicEvents.SLOW_WORLD_STEP) ? Stopwatch.GetTimestamp() : (long?)null;
        StepCollisions.Clear();
        motionManager.UpdateVelocities(balls);
        for (var time = 0.0; time < deltaTime;)
        {
            var collisions = collisionManager.PredictFirstCollision(
                balls, segments, surfaces, holes, deltaTime - time, enableCache);
            var advance = FirstRigid(collisions)?.time ?? deltaTime;
            var next = time + advance;
            motionManager.UpdatePositions(balls, next < deltaTime ? advance : deltaTime - time);
            time = next;
            reactionManager.ApplyReactions(collisions);
            StepCollisions.AddRange(collisions);
        }
        collisionCollection.AddRange(StepCollisions);

        if (StepCollisions.Count > 0)
            dispatcher.Dispatch(PhysicEvents.STEP_COLLISIONS, StepCollisions);
        if (start is { } began && Stopwatch.GetElapsedTime(began).TotalMilliseconds is > SLOW_STEP_MILLISECONDS and var milliseconds)
            dispatcher.Dispatch(PhysicEvents.SLOW_WORLD_STEP, milliseconds);
        if (motionManager.AreAllBallsSlept(balls))
            dispatcher.Dispatch(PhysicEvents.WORLD_SLEPT, collisionCollection);
    }

    public ICollision? SimulateFirstBallCollision(Vec2 FirsBallVelocity, int ballIndex)
    {
        CopyBallsForSimulation();
        FirsBallVelocity.Unit(FirsBallVelocity);
        var ball = simulationBalls[ballIndex];
        FirsBallVelocity.Clone(ball.vel);
        ball.spin.SetValues(0, 0);
        ball.spinRotation = 0;

        var collisions = collisionManager.PredictFirstCollision(
            simulationBalls, segments, [], [], double.PositiveInfinity, false);
        var first = FirstRigid(collisions);
        // Balls that never meet are predicted to do so after an infinite time.
        if (first is null || !double.IsFinite(first.time))
            return null;
        collisions.Clear();
        collisions.Add(first);
        motionManager.UpdatePositions(simulationBalls, first.time);
        reactionManager.ApplyReactions(collisions);
        return first;
    }

    public IBall CreateBall() => Append(ref balls, new Ball());

    public ISegment CreateSegment() => Append(ref segments, new Segment(new Vec2(), new Vec2(1, 0), 0, 0));

    public IHole CreateHole() => Append(ref holes, new Hole());

    public ISurface CreateSurface() => Append(ref surfaces, new Surface());

    public List<IBall> GetBalls() => [.. balls];

    public List<ISegment> GetSegments() => [.. segments];

    public List<IHole> GetHoles() => [.. holes];

    public List<ISurface> GetSurfaces() => [.. surfaces];

    public void ResetCollisions() => collisionCollection.Clear();

    public ulong Hash()
    {
        const ulong offset = 14695981039346656037;
        const ulong prime = 1099511628211;
        var hash = offset;
        foreach (var ball in balls)
        {
            Mix(ball.pos.x);
            Mix(ball.pos.y);
            Mix(ball.vel.x);
            Mix(ball.vel.y);
            Mix(ball.spin.x);
            Mix(ball.spin.y);
            Mix(ball.spinRotation);
            Mix(ball.viewRotation);
            foreach (var layer in ball.layerList)
                Mix(layer);
        }
        return hash;

        // FNV-1a over 64-bit words; adding zero makes −0 and 0 the same.
        void Mix(double value) => hash = (hash ^ BitConverter.DoubleToUInt64Bits(value + 0.0)) * prime;
    }

    void CopyBallsForSimulation()
    {
        while (simulationBalls.Length < balls.Length)
            Append(ref simulationBalls, new Ball());
        for (var i = 0; i < balls.Length; i++)
        {
            var copy = simulationBalls[i];
            balls[i].vel.Clone(copy.vel);
            balls[i].pos.Clone(copy.pos);
            copy.radius = balls[i].radius;
            copy.layerList.Clear();
            copy.layerList.AddRange(balls[i].layerList);
        }
    }

    static ICollision? FirstRigid(List<ICollision> collisions)
    {
        foreach (var collision in collisions)
        {
            if (collision.isRigid)
                return collision;
        }
        return null;
    }

    static T Append<T>(ref T[] bodies, T body)
    {
        bodies = [.. bodies, body];
        return body;
    }
}
