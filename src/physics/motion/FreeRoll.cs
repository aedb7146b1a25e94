namespace Zorvanta.Physics;

/// <summary>
/// In most steps of a shot, no ball touches anything. This class determines how many such steps follow, and simulates them
/// without looking for contacts.
/// </summary>
sealed class FreeRoll(PhysicConfig config)
{
    readonly MotionManager motionManager = new(config);
    Box[] reaches = [];

    /// <summary>How many steps to look ahead: twice as many as were free the last time.</summary>
    int horizon = 1;

    /// <summary>
    /// Rolls all balls on until something may be touched or they rest. Returns the steps taken, maybe none. Balls that lie
    /// still must not lie on a surface, which would push them.
    /// </summary>
    public int Roll(Ball[] balls, Segment[] segments, Surface[] surfaces, Hole[] holes, double deltaTime, int maxSteps)
    {
        int free = Math.Min(horizon, maxSteps);
        while (free > 0 && !IsFree(balls, segments, surfaces, holes, free * deltaTime)) free /= 2;
        horizon = Math.Max(1, 2 * free);

        int taken = 0;
        for (; taken < free && !motionManager.AreAllBallsSlept(balls); taken++)
        {
            motionManager.UpdateVelocities(balls);
            motionManager.UpdatePositions(balls, deltaTime);
        }
        return taken;
    }

    /// <summary>Whether no ball can meet anything within the given time.</summary>
    bool IsFree(Ball[] balls, Segment[] segments, Surface[] surfaces, Hole[] holes, double seconds)
    {
        if (reaches.Length < balls.Length) reaches = new Box[balls.Length];
        for (int i = 0; i < balls.Length; i++) reaches[i] = Box.AroundRoll(balls[i], seconds);
        ulong surfaceLayers = Body.LayersOf(surfaces);
        for (int i = 0; i < balls.Length; i++)
        {
            var (ball, reach) = (balls[i], reaches[i]);
            if (!ball.isMoving()) continue;
            if (ball.MayShareLayer(surfaceLayers)) return false;
            for (int j = 0; j < balls.Length; j++)
                if (j != i && !reach.IsApartFrom(reaches[j]) && ball.HasSharedLayer(balls[j])) return false;
            foreach (var segment in segments)
                if (!reach.IsApartFrom(segment.Box) && ball.HasSharedLayer(segment)) return false;
            foreach (var hole in holes)
                if (!reach.IsApartFrom(Box.Around(hole))) return false;
        }
        return true;
    }
}
