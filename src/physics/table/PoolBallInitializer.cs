/*
 * Brings a ball to its starting state and leaves its place to the game's subclass through
 * GetPosition.
 */
namespace Zorvanta.Physics;

/// <summary>Places the balls. Subclasses define the positions for each game.</summary>
public abstract class PoolBallInitializer(PoolTableConfig tableConfig)
{
    protected PoolTableConfig TableConfig { get; } = tableConfig;

    public void InitializeBall(PoolBall poolBall, int number)
    {
        poolBall.number = number;
        var ball = poolBall.Ball;
        ball.ResetDynamicValues();
        ball.radius = TableConfig.ballRadius;
        // A ball still on layer 0 would count as pocketed.
        ball.SetLayer(Body.DEFAULT_LAYER);
        ball.pos = GetPosition(number);
    }

    /// <summary>
    /// Each call makes a new vector, because callers may change it: the carambole layout shifts the
    /// one it gets.
    /// </summary>
    public Vec2 GetHeadSpot() => new(TableConfig.tableWidth * 0.25f, TableConfig.tableHeight * 0.5f);

    protected Vec2 GetFootSpot() => new(TableConfig.tableWidth * 0.25f * 3, TableConfig.tableHeight * 0.5f);

    protected abstract Vec2 GetPosition(int number);
}
