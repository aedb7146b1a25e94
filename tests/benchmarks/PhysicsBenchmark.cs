using System.Diagnostics;
using Zorvanta.Physics;

namespace Zorvanta.Benchmarks;

/// <summary>How many strong shots a second one core runs to rest, on each table.</summary>
static class PhysicsBenchmark
{
    static readonly (string Name, Func<int, PoolTable> Create)[] Tables =
    [
        ("carambole", _ => PoolTable.Carambole()),
        ("8-ball", seed => PoolTable.EightBall(new Random(seed))),
        ("9-ball", seed => PoolTable.NineBall(new Random(seed))),
    ];

    public static void Run(bool quick)
    {
        foreach (var (name, create) in Tables)
        {
            Measure(create, TimeSpan.FromSeconds(2));
            var shotsPerSecond = Measure(create, TimeSpan.FromSeconds(quick ? 3 : 10));
            Console.WriteLine($"{name}: {shotsPerSecond:F0} shots/s");
        }
    }

    static double Measure(Func<int, PoolTable> create, TimeSpan duration)
    {
        var shots = 0;
        var running = new Stopwatch();
        while (running.Elapsed < duration)
        {
            var table = create(shots);
            var random = new Random(shots);
            // On the pocket tables this is a break, straight at the rack.
            var angle = table.Pockets.Count == 0 ? random.NextDouble() * 2 * Math.PI : (random.NextDouble() - 0.5) * 0.02;
            table.Shoot(0, angle, 0.8 + 0.2 * random.NextDouble(), random.NextDouble() * 2 - 1, random.NextDouble() * 2 - 1);
            running.Start();
            table.RunToRest();
            running.Stop();
            shots++;
        }
        return shots / running.Elapsed.TotalSeconds;
    }
}
