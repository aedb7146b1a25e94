/*
 * Builds the table's bodies through the physics engine. For each kind, Fill creates a body, lets
 * the matching initializer set it up by number and appends it to its list. The identifier decides
 * how many of each kind are made.
 */
namespace Zorvanta.Physics;

public sealed class PoolInitializer(
    PhysicEngine physicEngine,
    PoolBallInitializer ballInitializer,
    ICushionInitializer cushionInitializer,
    PocketInitializer pocketInitializer,
    SurfaceInitializer surfaceInitializer,
    IPoolIdentifier identifier)
{
    /// <summary>Creates all bodies of the game's table in an empty physics engine, and fills the four lists with them.</summary>
    public void InitializeTable(
        List<PoolBall> poolBalls, List<Cushion> cushions, List<Pocket> pockets, List<PoolSurface> surfaces)
    {
        bool hasPockets = identifier.Is8Ball || identifier.Is9Ball;
        // An identifier that is neither 8-ball nor 9-ball gets the carambole count, in line with
        // hasPockets being false.
        int totalBalls = identifier.Is8Ball ? PoolTableConfig.TOTAL_BALLS_8_BALL
            : identifier.Is9Ball ? PoolTableConfig.TOTAL_BALLS_9_BALL
            : PoolTableConfig.TOTAL_BALLS_CARAMBOLE;

        // The order in which the bodies are made is part of every shot's result.
        Fill(poolBalls, totalBalls, () => new PoolBall(physicEngine.CreateBall()), ballInitializer.InitializeBall);
        Fill(cushions, hasPockets ? PoolTableConfig.TOTAL_CUSHION : PoolTableConfig.TOTAL_CUSHION_CARAMBOLE,
            () => new Cushion(physicEngine.CreateSegment()), cushionInitializer.InitializeCushion);
        // A total of 0 still empties the list, so no old pockets remain in it.
        Fill(pockets, hasPockets ? PoolTableConfig.TOTAL_POCKETS : 0,
            () => new Pocket(physicEngine.CreateHole()), pocketInitializer.InitializePocket);
        Fill(surfaces, hasPockets ? PoolTableConfig.TOTAL_UNDER_SURFACES : 0,
            () => new PoolSurface(physicEngine.CreateSurface()), surfaceInitializer.InitializeSurface);
    }

    /// <summary>
    /// Numbers run from 0 in list order, so an item's index equals its number and Balls[number]
    /// finds the ball directly.
    /// </summary>
    static void Fill<T>(List<T> list, int total, Func<T> create, Action<T, int> initialize)
    {
        // This empties only the list; bodies made earlier stay in the engine, which is why it must
        // start empty.
        list.Clear();
        for (int number = 0; number < total; number++)
        {
            var item = create();
            initialize(item, number);
            list.Add(item);
        }
    }
}
