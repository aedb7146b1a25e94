namespace Zorvanta.Physics;

/// <summary>The table of a game, ready to play, with a physics engine of its own.</summary>
public sealed class PoolTable
{
    /// <summary>The length of a step in seconds; friction is set per step and belongs to it.</summary>
    public const double Step = 1.0 / 60;

    readonly PoolBallInitializer balls;

    PoolTable(
        PoolTableConfig dimensions, PhysicConfig config, IPoolIdentifier identifier,
        PoolBallInitializer balls, ICushionInitializer cushions)
    {
        this.balls = balls;
        (Dimensions, Config, Identifier) = (dimensions, config, identifier);
        Engine = new PhysicEngine(config);
        new PoolInitializer(
            Engine, balls, cushions, new PocketInitializer(dimensions),
            new SurfaceInitializer(dimensions, cushions), identifier).InitializeTable(Balls, Cushions, Pockets, Surfaces);
    }

    public PhysicEngine Engine { get; }
    public PoolTableConfig Dimensions { get; }
    public PhysicConfig Config { get; }
    public IPoolIdentifier Identifier { get; }
    public bool HasPockets => !Identifier.IsCarambole;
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
        var (dimensions, config) = (new PoolTableConfig(), new PhysicConfig());
        return new PoolTable(
            dimensions, config, new Ball9Identifier(),
            new Pool9BallInitializer(dimensions, random), new CushionPoolInitializer(dimensions, config));
    }

    /// <summary>The position of the cue ball for the break, and after it was pocketed.</summary>
    public Vec2 GetHeadSpot() => balls.GetHeadSpot();

    /// <summary>Shoots a ball like a player does: force from 0 to 1, both spins from −1 to 1.</summary>
    public void Shoot(int number, double angle, double force, double topSpin = 0, double sideSpin = 0) =>
        Stroke.Apply(Balls[number].Ball, Config, Exact.Cos(angle), Exact.Sin(angle), force, sideSpin, topSpin);

    /// <summary>Steps until every ball lies still, at most the given number of times. Returns the steps taken.</summary>
    public int RunToRest(int maxSteps = 10_000) => Engine.RunToRest(Step, HasPockets, maxSteps);
}
