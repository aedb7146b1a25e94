namespace Zorvanta.Physics;

/// <summary>
/// Simulates the balls, cushions, holes and under-table surfaces of a table, in the order in which they were created.
/// </summary>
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
    /// Steps until every ball rests, at most the given number of times. The result is the same as with repeated calls of
    /// <see cref="Update"/>, but it takes less time. Returns the steps taken.
    /// </summary>
    public int RunToRest(double deltaTime, bool enableCache, int maxSteps)
    {
        int steps = 0;
        while (steps < maxSteps)
        {
            steps++;
            if (Update(deltaTime, enableCache)) break;
            // After a contact, the last prediction covered only the rest of the step.
            if (StepCollisions.Count > 0 || collisionManager.IsAnythingNear) continue;
            steps += freeRoll.Roll(balls, segments, surfaces, holes, deltaTime, maxSteps - steps);
            if (motionManager.AreAllBallsSlept(balls)) break;
        }
        return steps;
    }

    /// <summary>
    /// Whether the balls on the cloth will stay where they are. Balls may still turn on the spot, or move under the table where
    /// they can't be seen.
    /// </summary>
    public bool IsClothAtRest()
    {
        foreach (var ball in balls)
        {
            if (!ball.isMoving()) continue;
            bool isTurning = ball.vel.x == 0 && ball.vel.y == 0 && ball.spin.x == 0 && ball.spin.y == 0;
            if (ball.HasLayer(Body.DEFAULT_LAYER) && !isTurning) return false;
            // A pocket attracts balls that move over it, and the balls inside it are visible.
            foreach (var hole in holes)
                if (ball.pos.Distance(hole.pos, way).Module() <= hole.radius + ball.radius) return false;
        }
        return true;
    }

    /// <summary>
    /// Finds what the ball would hit first in a direction; null if nothing. The bodies of the result are copies at the moment of
    /// the contact, with the velocities after it. The ball moves at speed 1, so the contact's time is also its distance. The
    /// direction is normalised in place.
    /// </summary>
    /// <param name="from">The position of the ball; null for its current one.</param>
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

    /// <summary>Clears <see cref="Collisions"/>. This is done before every shot.</summary>
    public void ResetCollisions() => Collisions.Clear();

    /// <summary>
    /// A hash of everything that moves: positions, velocities, spins and layers. Equal tables have equal hashes on every system.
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
