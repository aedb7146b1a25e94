/*
 * Plays seeded shots from start to rest and checks the outcome. Tables lays out a game, Scatter
 * may move its balls, ShootAtRandom strikes ball 0, and RunToRest steps the engine and returns the
 * number of steps. FindFault then looks for balls in impossible places, while other tests compare
 * the hashes of worlds that must be equal. All randomness comes from seeds, so a failure can be
 * repeated from the seed alone.
 */
namespace Zorvanta.Physics.Tests;

/// <summary>Whole shots on laid-out tables, of every strength and spin.</summary>
public sealed class ShotTest
{
    /// <summary>
    /// How deep resting balls may reach into each other, in centimetres. Contacts are found no sooner than a millisecond
    /// apart, and a full shot moves a ball this far in one: the tight rack of a break shows it.
    /// </summary>
    const double AllowedOverlap = 1;

    /// <summary>
    /// Each call builds a new table. Carambole ignores the seed, so its balls start alike unless
    /// Scatter moves them.
    /// </summary>
    static readonly Dictionary<string, Func<int, PoolTable>> Tables = new()
    {
        ["carambole"] = _ => PoolTable.Carambole(),
        ["8-ball"] = seed => PoolTable.EightBall(new Random(seed)),
        ["9-ball"] = seed => PoolTable.NineBall(new Random(seed)),
    };

    [Theory]
    [InlineData("carambole", 3000)]
    [InlineData("8-ball", 500)]
    [InlineData("9-ball", 500)]
    public void EveryShotEndsWithAllBallsOnOrUnderTheTable(string game, int tables)
    {
        for (int seed = 0; seed < tables; seed++)
        {
            var random = new Random(seed);
            var table = Tables[game](seed);
            // Of every three seeds, the first keeps the opening layout, the second places balls
            // against the cushions, and the third scatters them freely.
            if (seed % 3 > 0) Scatter(table, random, againstCushions: seed % 3 == 1);
            // Later shots start from where the balls came to rest. The series ends early when ball
            // 0 is pocketed, since that is the one to be struck.
            for (int shot = 0; shot < 3 && !table.Balls[0].IsPocked(); shot++)
            {
                ShootAtRandom(table, random);
                // Reaching the limit of 2000 steps means that the balls never came to rest.
                Assert.True(table.RunToRest(2000) < 2000, $"{game}, seed {seed}, shot {shot}: still moving");
                if (FindFault(table) is { } fault) Assert.Fail($"{game}, seed {seed}, shot {shot}: {fault}");
            }
        }
    }

    [Theory]
    [InlineData("carambole")]
    [InlineData("8-ball")]
    [InlineData("9-ball")]
    public void EqualWorldsStayEqualEvenWhenPositionsTravelAsText(string game)
    {
        var (here, there) = (Tables[game](7), Tables[game](7));
        // Two generators with the same seed give both tables the same shots, as long as each is
        // drawn from equally often.
        var (random, sameRandom) = (new Random(7), new Random(7));
        for (int shot = 0; shot < 10; shot++)
        {
            ShootAtRandom(here, random);
            ShootAtRandom(there, sameRandom);
            // A double written as text and parsed again keeps its exact value, so even this detour
            // in the middle of a shot must not change a bit of the outcome.
            foreach (var ball in there.Balls.Select(b => b.Ball))
                ball.pos = new Vec2(double.Parse($"{ball.pos.x}"), double.Parse($"{ball.pos.y}"));

            Assert.Equal(here.RunToRest(), there.RunToRest());
            Assert.Equal(here.Engine.Hash(), there.Engine.Hash());
        }
    }

    [Theory]
    [InlineData("carambole")]
    [InlineData("8-ball")]
    [InlineData("9-ball")]
    public void AShotRunAtOnceIsTheSameAsStepByStep(string game)
    {
        for (int seed = 0; seed < 300; seed++)
        {
            var (atOnce, stepped) = (Tables[game](seed), Tables[game](seed));
            foreach (var table in new[] { atOnce, stepped })
            {
                var random = new Random(seed);
                if (seed % 3 > 0) Scatter(table, random, againstCushions: seed % 3 == 1);
                ShootAtRandom(table, random);
            }
            // Counting starts at 1 because the update that returns true ends the loop without
            // reaching steps++.
            int steps = 1;
            while (!stepped.Engine.Update(PoolTable.Step, stepped.HasPockets)) steps++;

            // The seed stands on both sides only to appear in the message when the test fails.
            Assert.Equal((seed, steps), (seed, atOnce.RunToRest()));
            Assert.Equal((seed, stepped.Engine.Hash()), (seed, atOnce.Engine.Hash()));
            Assert.Equal(Contacts(stepped), Contacts(atOnce));
        }

        // The two tables have bodies of their own, so contacts are compared by their values and
        // not as objects.
        static IEnumerable<(string, double, double)> Contacts(PoolTable table) =>
            table.Engine.Collisions.Select(contact => (contact.type, contact.time, contact.force));
    }

    /// <summary>
    /// If this fails on one system only, players on it see other shots than their opponents. If it fails everywhere, the
    /// physics has changed: then players of the old and the new version cannot play each other.
    /// </summary>
    [Theory]
    [InlineData("carambole", 463, 5852715357892521089UL)]
    [InlineData("8-ball", 414, 525817737340902300UL)]
    [InlineData("9-ball", 403, 9256251275699809349UL)]
    public void AHardShotEndsTheSameOnEverySystem(string game, int steps, ulong hash)
    {
        var table = Tables[game](1);
        table.Shoot(0, game == "carambole" ? -0.12 : 0.01, 1, topSpin: 0.5, sideSpin: -0.7);

        // The elements of a tuple are evaluated from left to right, so the hash is taken after the
        // shot has run.
        Assert.Equal((steps, hash), (table.RunToRest(), table.Engine.Hash()));
    }

    /// <summary>
    /// The cloth can come to rest before the whole world does. From then on, no ball on it may move
    /// or fall, however long the rest takes.
    /// </summary>
    [Theory]
    [InlineData("8-ball")]
    [InlineData("9-ball")]
    public void OnceTheClothIsAtRestNothingOnItChanges(string game)
    {
        int waits = 0;
        for (int seed = 0; seed < 300; seed++)
        {
            var random = new Random(seed);
            var table = Tables[game](seed);
            if (seed % 3 > 0) Scatter(table, random, againstCushions: seed % 3 == 1);
            ShootAtRandom(table, random);
            while (!table.Engine.IsClothAtRest()) table.RunToRest(maxSteps: 1);
            // OnCloth builds an array at once, so this is a snapshot that later steps can't alter.
            var before = OnCloth();
            if (table.RunToRest() > 30) waits++;
            Assert.Equal(before, OnCloth());

            (int, double, double)[] OnCloth() =>
                [.. table.Balls.Where(ball => !ball.IsPocked()).Select(ball => (ball.number, ball.Ball.pos.x, ball.Ball.pos.y))];
        }
        // Without a shot that took more than 30 further steps, the comparison above would prove
        // little.
        Assert.True(waits > 0, "No shot had anything to wait for.");
    }

    [Fact]
    public void AStepAllocatesNothingButItsCollisions()
    {
        // This first call gets the one-time costs of creating a collision out of the way before
        // one is measured. The measured call passes null, so that no new balls are counted in its
        // size.
        Collision.CreateBallCollision(new Ball(), new Ball(), 0);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Collision.CreateBallCollision(null!, null!, 0);
        long collisionSize = GC.GetAllocatedBytesForCurrentThread() - before;

        var table = PoolTable.EightBall(new Random(1));
        var start = table.Balls.Select(b => b.Ball.pos.Clone()).ToList();
        long allocated = 0L;
        // The first time, the lists of collisions still grow.
        for (int time = 0; time < 2; time++)
        {
            foreach (var (ball, position) in table.Balls.Zip(start))
            {
                // Puts each ball back where it started and on layer 1, including those that fell,
                // so that the second round repeats the first and finds the lists already large
                // enough.
                position.Clone(ball.Ball.pos);
                ball.Ball.SetLayer(1);
            }
            table.Engine.ResetCollisions();
            table.Shoot(0, 0.01, 1);
            // Measuring starts after Shoot, so only the steps themselves are counted.
            before = GC.GetAllocatedBytesForCurrentThread();
            table.RunToRest();
            allocated = GC.GetAllocatedBytesForCurrentThread() - before;
        }

        // Zero bytes would also leave no remainder below, so the shot must have allocated
        // something. If a collision took 80 bytes, 800 would pass as ten of them and 824 would
        // fail.
        Assert.NotEqual(0, allocated);
        Assert.Equal(0, allocated % collisionSize);
    }

    /// <summary>
    /// Takes four numbers in a fixed order: an angle in radians over the full circle, a strength
    /// from 0 to 1, then top and side spin from -1 to 1. Another order or number of draws would
    /// change the shots of all seeds.
    /// </summary>
    static void ShootAtRandom(PoolTable table, Random random) =>
        table.Shoot(
            0, random.NextDouble() * 2 * Math.PI, random.NextDouble(), random.NextDouble() * 2 - 1, random.NextDouble() * 2 - 1);

    /// <summary>Places the balls at random, or at random against the cushions, where small differences matter most.</summary>
    static void Scatter(PoolTable table, Random random, bool againstCushions)
    {
        var dimensions = new PoolTableConfig();
        double radius = dimensions.ballRadius;
        // A ball's centre can come no closer to an edge than its radius, so these are the largest
        // coordinates, and radius is the smallest.
        var (right, top) = (dimensions.tableWidth - radius, dimensions.tableHeight - radius);
        foreach (var ball in table.Balls.Select(b => b.Ball))
        {
            // Draws again until the ball overlaps no other. Balls not yet placed count at their
            // old positions, and touching is allowed.
            do
            {
                ball.pos.SetValues(
                    radius + random.NextDouble() * (right - radius), radius + random.NextDouble() * (top - radius));
                // One coordinate is moved to an edge and the other stays random, so each ball
                // touches one of the four sides.
                if (againstCushions && random.Next(2) == 0) ball.pos.x = random.Next(2) == 0 ? radius : right;
                else if (againstCushions) ball.pos.y = random.Next(2) == 0 ? radius : top;
            }
            while (table.Balls.Any(other => other.Ball != ball && Gap(other.Ball, ball) < 0));
        }
    }

    /// <summary>
    /// Returns a description of the first fault found, or null when there is none.
    /// </summary>
    static string? FindFault(PoolTable table)
    {
        var dimensions = new PoolTableConfig();
        foreach (var ball in table.Balls)
        {
            var (x, y) = (ball.Ball.pos.x, ball.Ball.pos.y);
            // Pocketed balls may lie up to 15 outside the table.
            double border = ball.IsPocked() ? 15 : 0;
            // The condition is written as a negated whole so that a coordinate that is NaN, for
            // which each comparison is false, counts as a fault.
            if (!(x >= -border && x <= dimensions.tableWidth + border && y >= -border && y <= dimensions.tableHeight + border))
                return $"ball {ball.number} at {ball.Ball.pos}";
            if (!ball.IsPocked() && table.Cushions.Find(cushion => IsInside(ball.Ball, cushion)) is { } entered)
                return $"ball {ball.number} at {ball.Ball.pos} inside cushion {entered.number}";
            // Compares each ball only with those of lower number, so each pair is checked once:
            // ball 3 with 0, 1 and 2. This relies on the balls being listed by number from 0.
            foreach (var other in table.Balls.Take(ball.number))
            {
                if (!ball.IsPocked() && !other.IsPocked() && Gap(ball.Ball, other.Ball) < -AllowedOverlap)
                    return $"balls {ball.number} and {other.number} at {ball.Ball.pos} and {other.Ball.pos}";
            }
        }
        return null;
    }

    /// <summary>
    /// Only cushions of TABLE_TYPE count. The margin of 0.001 lets a ball that rests against one
    /// pass despite rounding.
    /// </summary>
    static bool IsInside(Ball ball, Cushion cushion) => cushion.type == Cushion.TABLE_TYPE
        && ProximityManager.CalculateDistanceBallToSegment(ball, cushion.Segment).Module() < ball.radius - 0.001;

    /// <summary>
    /// The space between two surfaces: 0 when they touch, negative when they overlap. Two balls of
    /// radius 3 with centres 5 apart give -1.
    /// </summary>
    static double Gap(Ball ball, Ball other) => ball.pos.Distance(other.pos).Module() - ball.radius - other.radius;
}
