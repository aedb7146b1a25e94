namespace Zorvanta.Physics;

/// <summary>A table's world: its balls, cushions, holes and under-table surfaces, in the order in which they were made.</summary>
public sealed class PhysicEngine(PhysicConfig config)
{
    readonly MotionManager motionManager = new(config);
    readonly FreeRoll freeRoll = new(config);
    readonly CollisionManager collisionManager = new(config);
    readonly ReactionManager reactionManager = new(config);
    readonly Vec2 way = new();
    Ball[] balls = [];
    Ball[] simulationBalls = [];
    Segment[] segments = [];
    Hole[] holes = [];
    Surface[] surfaces = [];

    /// <summary>The contacts of the last step, in the order in which they happened. The next step refills the list.</summary>
    public List<Collision> StepCollisions { get; } = [];

    /// <summary>All contacts since they were last reset.</summary>
    public List<Collision> Collisions { get; } = [];

    /// <summary>One step of the given seconds. Returns whether it leaves every ball at rest.</summary>
    /// <param name="enableCache">Skip cushions out of reach; only for the table with pockets.</param>
    public bool Update(double deltaTime, bool enableCache)
    {
        StepCollisions.Clear();
        motionManager.UpdateVelocities(balls);
        for (double time = 0.0; time < deltaTime;)
        {
            var collisions = collisionManager.PredictFirstCollision(
                balls, segments, surfaces, holes, deltaTime - time, enableCache);
            double advance = FirstRigid(collisions)?.time ?? deltaTime;
            double next = time + advance;
            motionManager.UpdatePositions(balls, next < deltaTime ? advance : deltaTime - time);
            time = next;
            reactionManager.ApplyReactions(collisions);
            StepCollisions.AddRange(collisions);
        }
        Collisions.AddRange(StepCollisions);
        return motionManager.AreAllBallsSlept(balls);
    }

    /// <summary>
    /// Steps until every ball rests, at most the given number of times: as <see cref="Update"/> one by one, but faster.
    /// Returns the steps taken.
    /// </summary>
    public int RunToRest(double deltaTime, bool enableCache, int maxSteps)
    {
        int steps = 0;
        while (steps < maxSteps)
        {
            steps++;
            if (Update(deltaTime, enableCache)) break;
            // After a contact the last prediction was only for the rest of the step.
            if (StepCollisions.Count > 0 || collisionManager.IsAnythingNear) continue;
            steps += freeRoll.Roll(balls, segments, surfaces, holes, deltaTime, maxSteps - steps);
            if (motionManager.AreAllBallsSlept(balls)) break;
        }
        return steps;
    }

    /// <summary>
    /// Whether all that still moves is out of sight or turns on its spot: until they rest, the balls on the cloth stay where
    /// they are.
    /// </summary>
    public bool IsClothAtRest()
    {
        foreach (var ball in balls)
        {
            if (!ball.isMoving()) continue;
            bool isTurning = ball.vel.x == 0 && ball.vel.y == 0 && ball.spin.x == 0 && ball.spin.y == 0;
            if (ball.HasLayer(Body.DEFAULT_LAYER) && !isTurning) return false;
            // A pocket pulls at whatever moves over it, and shows what lies in it.
            foreach (var hole in holes)
                if (ball.pos.Distance(hole.pos, way).Module() <= hole.radius + ball.radius) return false;
        }
        return true;
    }

    /// <summary>
    /// What the ball would hit first if it went along the given direction, or null. The contact's bodies are copies that
    /// stand where they touch and have the velocities they leave with; the ball arrives at speed 1, so the contact's
    /// time is the way to it. The direction is brought to length 1.
    /// </summary>
    /// <param name="from">Where the ball would lie; without it, where it lies.</param>
    public Collision? SimulateFirstBallCollision(Vec2 firstBallVelocity, int ballIndex, Vec2? from = null)
    {
        CopyBallsForSimulation();
        firstBallVelocity.Unit(firstBallVelocity);
        var ball = simulationBalls[ballIndex];
        from?.Clone(ball.pos);
        firstBallVelocity.Clone(ball.vel);
        ball.spin.SetValues(0, 0);
        ball.spinRotation = 0;

        var collisions = collisionManager.PredictFirstCollision(
            simulationBalls, segments, [], [], double.PositiveInfinity, false);
        var first = FirstRigid(collisions);
        // Balls that never meet are predicted to do so after an infinite time.
        if (first == null || !double.IsFinite(first.time)) return null;
        collisions.Clear();
        collisions.Add(first);
        motionManager.UpdatePositions(simulationBalls, first.time);
        reactionManager.ApplyReactions(collisions);
        return first;
    }

    public Ball CreateBall() => Append(ref balls, new Ball());

    public Segment CreateSegment() => Append(ref segments, new Segment(new Vec2(), new Vec2(1, 0), 0, 0));

    public Hole CreateHole() => Append(ref holes, new Hole());

    public Surface CreateSurface() => Append(ref surfaces, new Surface());

    /// <summary>Forgets the collisions so far; done before every shot.</summary>
    public void ResetCollisions() => Collisions.Clear();

    /// <summary>
    /// A fingerprint of all that moves: positions, velocities, spins and layers. Equal worlds have equal ones, on every
    /// system.
    /// </summary>
    public ulong Hash()
    {
        const ulong offset = 14695981039346656037;
        const ulong prime = 1099511628211;
        ulong hash = offset;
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
            foreach (int layer in ball.layerList) Mix(layer);
        }
        return hash;

        // FNV-1a over 64-bit words; adding zero makes −0 and 0 the same.
        void Mix(double value) => hash = (hash ^ BitConverter.DoubleToUInt64Bits(value + 0.0)) * prime;
    }

    void CopyBallsForSimulation()
    {
        while (simulationBalls.Length < balls.Length) Append(ref simulationBalls, new Ball());
        for (int i = 0; i < balls.Length; i++)
        {
            var copy = simulationBalls[i];
            balls[i].vel.Clone(copy.vel);
            balls[i].pos.Clone(copy.pos);
            copy.radius = balls[i].radius;
            copy.layerList = balls[i].layerList;
        }
    }

    static Collision? FirstRigid(List<Collision> collisions)
    {
        foreach (var collision in collisions)
        {
            if (collision.isRigid) return collision;
        }
        return null;
    }

    static T Append<T>(ref T[] bodies, T body)
    {
        bodies = [.. bodies, body];
        return body;
    }
}
