/*
 * Times the pool simulation on each table in turn. Run throws away a first second of shots, then
 * measures again and prints the rate. Shoot builds a fresh table for each shot number through
 * CreateStrongShot, and only the run to rest is on the clock and in the byte count. Without quick,
 * TimeParts samples positions from 20 shots and feeds them separately to the contact prediction
 * and the cloth motion. Shot numbers serve as random seeds, so each run goes through the same
 * shots in the same order.
 */
using System.Diagnostics;
using Zorvanta.Physics;

namespace Zorvanta.Benchmarks;

/// <summary>
/// Measures how many strong shots one core simulates in a second on each table; on those with pockets, each is a break. Without
/// --quick, also measures a single step and its parts.
/// </summary>
static class PhysicsBenchmark
{
    static readonly (string Name, PhysicConfig Config, Func<int, PoolTable> Create)[] Tables =
    [
        ("carambole", new PhysicConfigCarambole(), _ => PoolTable.Carambole()),
        ("8-ball", new PhysicConfig(), seed => PoolTable.EightBall(new Random(seed))),
        ("9-ball", new PhysicConfig(), seed => PoolTable.NineBall(new Random(seed))),
    ];

    public static void Run(bool quick)
    {
        foreach (var (name, config, create) in Tables)
        {
            // The result is dropped: this second gets the code compiled before the measured run.
            Shoot(create, TimeSpan.FromSeconds(1));
            var (shots, steps, bytes, time) = Shoot(create, TimeSpan.FromSeconds(quick ? 2 : 8));
            Console.WriteLine($"{name}: {shots / time.TotalSeconds:F0} shots/s");
            if (!quick)
            {
                Console.WriteLine(
                    $"  {steps / shots} steps a shot, {time.TotalNanoseconds / steps:F0} ns and {bytes / steps} bytes a step");
                TimeParts(config, create);
            }
        }
    }

    static (int Shots, long Steps, long Bytes, TimeSpan Time) Shoot(Func<int, PoolTable> create, TimeSpan duration)
    {
        var (shots, steps, bytes) = (0, 0L, 0L);
        var running = new Stopwatch();
        // The stopwatch stands still while a table is built, so the loop takes longer than
        // duration in real time. The last shot is finished, which is why the true elapsed time is
        // returned.
        for (; running.Elapsed < duration; shots++)
        {
            var table = CreateStrongShot(create, shots);
            long before = GC.GetAllocatedBytesForCurrentThread();
            running.Start();
            steps += table.RunToRest();
            running.Stop();
            bytes += GC.GetAllocatedBytesForCurrentThread() - before;
        }
        return (shots, steps, bytes, running.Elapsed);
    }

    static PoolTable CreateStrongShot(Func<int, PoolTable> create, int seed)
    {
        var random = new Random(seed);
        var table = create(seed);
        // Without pockets the angle is anywhere in the full circle. With pockets it stays within
        // 0.01 radians of 0, as (0 - 0.5) * 0.02 = -0.01.
        double angle = table.Pockets.Count == 0 ? random.NextDouble() * 2 * Math.PI : (random.NextDouble() - 0.5) * 0.02;
        table.Shoot(0, angle, 0.8 + 0.2 * random.NextDouble(), random.NextDouble() * 2 - 1, random.NextDouble() * 2 - 1);
        return table;
    }

    /// <summary>Times the two parts that every step has on their own, on moments taken from many shots.</summary>
    static void TimeParts(PhysicConfig config, Func<int, PoolTable> create)
    {
        // Only the last table's arrays outlive the loop, yet they serve the moments of all 20
        // tables. This relies on create giving each seed the same cushions, surfaces and pockets.
        var (segments, surfaces, holes) = (Array.Empty<Segment>(), Array.Empty<Surface>(), Array.Empty<Hole>());
        var moments = new List<Ball[]>();
        for (int seed = 0; seed < 20; seed++)
        {
            var table = CreateStrongShot(create, seed);
            for (int moment = 0; moment < 10; moment++)
            {
                table.RunToRest(maxSteps: 30);
                // Cloned because the table goes on moving its balls. 20 shots with 10 stops each
                // make 200 moments.
                moments.Add([.. table.Balls.Select(b => b.Ball.Clone())]);
            }
            (segments, surfaces, holes) =
                ([.. table.Cushions.Select(c => c.Segment)], [.. table.Surfaces.Select(s => s.Surface)],
                    [.. table.Pockets.Select(p => p.hole)]);
        }

        var collisions = new CollisionManager(config);
        double prediction = Time(moments, balls =>
            collisions.PredictFirstCollision(balls, segments, surfaces, holes, PoolTable.Step, holes.Length > 0));
        // Last, since it changes the balls: over the rounds they slow down as in a shot.
        double cloth = Time(moments, new MotionManager(config).UpdateVelocities);
        Console.WriteLine(
            $"  {prediction:F0} ns a prediction of contacts (one a step, and one for each contact), {cloth:F0} ns for the cloth");
    }

    static double Time(List<Ball[]> moments, Action<Ball[]> part)
    {
        const int rounds = 10;
        var time = TimeSpan.Zero;
        // The first half warms up.
        for (int round = 0; round < 2 * rounds; round++)
        {
            long start = Stopwatch.GetTimestamp();
            moments.ForEach(part);
            if (round >= rounds) time += Stopwatch.GetElapsedTime(start);
        }
        // With 200 moments and 10 counted rounds, the total is divided by 2,000 calls.
        return time.TotalNanoseconds / rounds / moments.Count;
    }
}
