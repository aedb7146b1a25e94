namespace Zorvanta.Physics;

public sealed class PoolInitializer(
    PoolTableConfig tableConfig,
    IPhysicEngine physicEngine,
    IPoolBallInitializer ballInitializer,
    ICushionInitializer cushionInitializer,
    IPocketInitializer pocketInitializer,
    ISurfaceInitializer surfaceInitializer,
    IPoolIdentifier identifier) : IPoolInitializer
{
    public void InitializeTable(
        List<IPoolBall> poolBalls, List<ICushion> cushions, List<IPocket> pockets, List<IPoolSurface> surfaces)
    {
        var hasPockets = identifier.Is8Ball || identifier.Is9Ball;
        var totalBalls = identifier.Is8Ball ? tableConfig.Total8balls
            : identifier.Is9Ball ? tableConfig.Total9balls
            : tableConfig.TotalCaramboleballs;

        // The order in which the bodies are made is part of every shot's result.
        Fill(poolBalls, totalBalls, () => new PoolBall(physicEngine.CreateBall()), ballInitializer.InitializeBall);
        Fill(cushions, hasPockets ? tableConfig.TotalCushions : tableConfig.TotalCushionsCarambole,
            () => new Cushion(physicEngine.CreateSegment()), cushionInitializer.InitializeCushion);
        Fill(pockets, hasPockets ? tableConfig.TotalPockets : tableConfig.TotalPocketsCarambole,
            () => new Pocket(physicEngine.CreateHole()), pocketInitializer.InitializePocket);
        Fill(surfaces, hasPockets ? tableConfig.TotalUnderSurfaces : tableConfig.TotalUnderSurfacesCarambole,
            () => new PoolSurface(physicEngine.CreateSurface()), surfaceInitializer.InitializeSurface);
    }

    public Vec2 GetHeadSpot() => ballInitializer.GetHeadSpot();

    static void Fill<T>(List<T> list, int total, Func<T> create, Action<T, int> initialize)
    {
        list.Clear();
        for (var number = 0; number < total; number++)
        {
            var item = create();
            initialize(item, number);
            list.Add(item);
        }
    }
}
