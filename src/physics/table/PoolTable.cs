namespace Zorvanta.Physics;

/// <summary>A laid-out table with a world of its own, ready for a shot: for whoever needs one without a match around it.</summary>
public sealed class PoolTable
{
    /// <summary>The length of a step in seconds; friction is set per step and belongs to it.</summary>
    public const double STEP = 1.0 / 60;

    readonly PhysicConfig config;
    readonly bool hasPockets;
    bool asleep;

    PoolTable(
        PoolTableConfig dimensions, PhysicConfig config, IPoolIdentifier identifier,
        PoolBallInitializer balls, ICushionInitializer cushions)
    {
        this.config = config;
        hasPockets = !identifier.IsCarambole;
        Engine = new PhysicEngine(config);
        Engine.dispatcher.AddListener(PhysicEvents.WORLD_SLEPT, _ => asleep = true);
        new PoolInitializer(
            Engine, balls, cushions, new PocketInitializer(dimensions),
            new SurfaceInitializer(dimensions, cushions), identifier).InitializeTable(Balls, Cushions, Pockets, Surfaces);
    }

    public PhysicEngine Engine { get; }
    public List<PoolBall> Balls { get; } = [];
    public List<Cushion> Cushions { get; } = [];
    public List<Pocket> Pockets { get; } = [];
    public List<PoolSurface> Surfaces { get; } = [];

    public static PoolTable Carambole()
    {
        var (dimensions, config) = (new PoolTableConfig(), new PhysicConfigCarambole());
        return new PoolTable(
            dimensions, config, new CaramboleIdentifier(),
            new PoolCaramboleInitializer(dimensions), new CushionCaramboleInitializer(dimensions, config));
    }

    public static PoolTable EightBall(Random random)
    {
        var (dimensions, config) = (new PoolTableConfig(), new PhysicConfig());
        return new PoolTable(
            dimensions, config, new Ball8Identifier(),
            new Pool8BallInitializer(dimensions, random), new CushionPoolInitializer(dimensions, config));
    }

    public static PoolTable NineBall(Random random)
    {
        var (dimensions, config) = (new PoolTableConfig(), new PhysicConfigNineBall());
        return new PoolTable(
            dimensions, config, new Ball9Identifier(),
            new Pool9BallInitializer(dimensions, random), new CushionPoolInitializer(dimensions, config));
    }

    /// <summary>Sets a ball off as a player's shot does: force from 0 to 1, both spins from −1 to 1.</summary>
    public void Shoot(int number, double angle, double force, double topSpin = 0, double sideSpin = 0)
    {
        var ball = Balls[number].Ball;
        var (x, y) = (Exact.Cos(angle), Exact.Sin(angle));
        var speed = Exact.Pow(force, 1.4) * config.maxRegularShotPower;
        var spin = force * config.maxRegularSpinPower / ball.radius * topSpin;
        ball.vel.SetValues(x * speed, y * speed);
        ball.spin.SetValues(y * spin, x * spin);
        ball.spinRotation = force * config.maxRegularRotationPower * sideSpin / ball.radius;
    }

    /// <summary>Steps until every ball lies still, at most the given number of times. Returns the steps taken.</summary>
    public int RunToRest(int maxSteps = 10_000)
    {
        asleep = false;
        var steps = 0;
        while (!asleep && steps < maxSteps)
        {
            Engine.Update(STEP, hasPockets);
            steps++;
        }
        return steps;
    }
}
