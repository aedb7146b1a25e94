/*
 * Checks vectors, lines, ball motion, collisions and aiming against exact numbers. The static
 * constructor registers each case under a name, with the expected values and a function that
 * computes the actual ones. Names feeds the keys to the single theory, which looks the case up and
 * only then runs its function, so an exception in one calculation fails just that case. Pair and
 * State flatten vectors and balls into arrays; State gives velocity x and y, then spin x and y.
 */
namespace Zorvanta.Physics.Tests;

/// <summary>Values worked out by hand, which every system must reach to the last bit.</summary>
public sealed class WorkedNumbersTest
{
    static readonly Segment Cushion = new(new(0, 0), new(100, 0), 0.3, 0.25);

    static readonly Dictionary<string, (double[] Expected, Func<double[]> Actual)> Cases = [];

    static WorkedNumbersTest()
    {
        Case("unit vector of a vector that never had a direction", [0, 0], () => Pair(new Vec2().Unit()));
        Case("unit vector", [0.6, 0.8], () => Pair(new Vec2(3, 4).Unit()));
        // The earlier call to Unit matters: a vector that has had a direction and is then set to
        // zero gives NaN, whereas a fresh zero vector gives zeros.
        Case("unit vector of a vector that lost its direction", [double.NaN, double.NaN], () =>
        {
            var vector = new Vec2(3, 4);
            vector.Unit();
            vector.SetValues(0, 0);
            return Pair(vector.Unit());
        });
        // A negative module turns the vector round: (0.6, 0.8) * -2.
        Case("negative length", [-1.2, -1.6], () =>
        {
            var vector = new Vec2(3, 4);
            vector.SetModule(-2);
            return Pair(vector);
        });
        Case("distance to a point", [3, 4], () => Pair(new Vec2(1, 1).Distance(new Vec2(4, 5))));
        // Normalising once would give 0.7071067811865475; the second pass raises the last digit.
        Case("a line's direction is normalised twice", [0.7071067811865476, 0.7071067811865476],
            () => Pair(new Line(new(1, 1), new(), 0, 0).normalVector));
        Case("line of a segment", [0, -1, 1, 0, -1, 0, 0, -2, 2], () =>
        {
            var line = new Segment(new(0, 10), new(0, 0), 0, 0).line;
            // With A = -1, B = 0 and C = 0 the signed distance is -1 * 2 = -2, and the module
            // drops the sign.
            var point = new Vec2(2, 5);
            return [.. Pair(line.normalVector), .. Pair(line.orthogonalVector),
                line.A, line.B, line.C,
                line.DistanceScalarToPoint(point), line.DistanceModuleToPoint(point)];
        });

        // The centres are 20 apart and touch at 2 * 3.85 = 7.7, so the ball covers 12.3 at speed
        // 10 in 1.23 seconds.
        Case("balls touch", [1.23], () => [World.Predict(2, [World.Ball(velX: 10), World.Ball(20)]).Single().time]);
        Case("overlapping balls touch after the shortest time", [0.001],
            () => [World.Predict(2, [World.Ball(velX: 10), World.Ball(7)]).Single().time]);

        Case("sliding ball", [95.7475, 0, 0, 2.1875], () => State(World.Stepped(World.Ball(velX: 100, radius: 4))));
        // A spin of 25 is the speed of 100 divided by the radius of 4, so the ball rolls without
        // sliding and loses far less speed than the one above.
        Case("rolling ball", [99.23, 0, 0, 25], () => State(World.Stepped(World.Ball(velX: 100, spinY: 25, radius: 4))));
        Case("creeping ball stops, its spin stays", [0, 0, 0, 0.025], () =>
            State(World.Stepped(World.Ball(velX: 0.2, radius: 4))));
        // The first step leaves 0.025 and three more halve it: 0.025 / 8 = 0.003125. The fifth
        // step ends at zero instead of 0.0015625.
        Case("its spin halves", [0, 0, 0, 0.003125], () => State(World.Stepped(World.Ball(velX: 0.2, radius: 4), 4)));
        Case("its spin ends", [0, 0, 0, 0], () => State(World.Stepped(World.Ball(velX: 0.2, radius: 4), 5)));
        Case("very slow ball", [0, 0, 0, 0], () => State(World.Stepped(World.Ball(velX: 0.005, radius: 4))));
        Case("spin sets a ball rolling", [1.645375, 0, 0, 0.5], () => State(World.Stepped(World.Ball(spinY: 1))));
        Case("ball under the table", [100 * 0.995 - 5, 0, 0, 25], () =>
        {
            var ball = World.Ball(velX: 100, spinY: 25, radius: 4);
            ball.SetLayer(0);
            return State(World.Stepped(ball));
        });
        // Both values move towards zero by 0.06 a step and stop there without changing sign. The
        // difference is left as an expression so that it carries the same rounding as the engine's
        // result.
        Case("turning fades", [0.1 - 0.06, 0, 0, 0], () =>
        {
            var ball = World.Ball();
            ball.spinRotation = 0.1;
            ball.viewRotation = -0.05;
            World.Stepped(ball);
            double[] first = [ball.spinRotation, ball.viewRotation];
            World.Stepped(ball);
            return [.. first, ball.spinRotation, ball.viewRotation];
        });

        // The moving ball passes on 98 of its speed of 100 and stops. Its own spin is multiplied
        // by 0.98 four times, that of the other ball twice.
        Case("full hit", [0, 0, 0, 1 * 0.98 * 0.98 * 0.98 * 0.98, 98, 0, 0, 1 * 0.98 * 0.98, 0.1], () =>
        {
            var (ball, other) = (World.Ball(velX: 100, spinY: 1), World.Ball(7.7, spinY: 1));
            var collision = World.React(Collision.CreateBallCollision(ball, other, 0));
            return [.. State(ball), .. State(other), collision.force];
        });
        Case("straight at a cushion", [0, 64.28571428571429, 64.28571428571429 / 4, 0, 0.1], () =>
        {
            // The centre is one radius above the cushion at y = 0, so the ball just touches it. It
            // leaves with a spin of its speed divided by its radius.
            var ball = World.Ball(50, 4, velY: -100, radius: 4);
            var collision = World.React(Collision.CreateSegmentCollision(ball, Cushion, 0));
            return [.. State(ball), collision.force];
        });

        Case("aim at a ball straight ahead", [0, 1, 22.300000000000004, 0, 0, 0, 0.98], () =>
        {
            var engine = new PhysicEngine(new PhysicConfig());
            foreach (int y in new[] { 0, 30 })
            {
                var ball = engine.CreateBall();
                ball.pos.SetValues(100, y);
                ball.radius = World.Radius;
            }
            // The simulation normalises the aim in place, which is why it is read again afterwards
            // as (0, 1). At that unit speed the time equals the free way: 30 - 7.7 = 22.3.
            var aim = new Vec2(0, 5);
            var contact = engine.SimulateFirstBallCollision(aim, 0)!;
            return [.. Pair(aim), contact.time, .. Pair(contact.subject.vel), .. Pair(((Ball)contact.subjectColl).vel)];
        });
    }

    public static TheoryData<string> Names => [.. Cases.Keys];

    [Theory]
    [MemberData(nameof(Names))]
    public void EveryResultIsExactToTheLastBit(string name)
    {
        var (expected, actual) = Cases[name];
        // There is no tolerance here, and NaN matches NaN.
        Assert.Equal(expected, actual());
    }

    /// <summary>
    /// Add throws on a repeated name, which would make the static constructor, and with it every
    /// case, fail.
    /// </summary>
    static void Case(string name, double[] expected, Func<double[]> actual) => Cases.Add(name, (expected, actual));

    static double[] Pair(Vec2 vector) => [vector.x, vector.y];

    static double[] State(Ball ball) => [.. Pair(ball.vel), .. Pair(ball.spin)];
}
