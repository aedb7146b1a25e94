namespace Zorvanta.Physics;

/// <summary>A diamond with ball 1 at its head and ball 9 in its middle.</summary>
public sealed class Pool9BallInitializer(PoolTableConfig tableConfig, Random random)
    : RackInitializer(tableConfig, random, Diamond, (1, BALL_1_POSITION), (9, BALL_9_POSITION))
{
    public const int BALL_1_POSITION = 0;
    public const int BALL_9_POSITION = 4;

    static readonly (int Column, int Row)[] Diamond =
    [
        (0, 0),
        (1, -1), (1, 1),
        (2, -2), (2, 0), (2, 2),
        (3, -1), (3, 1),
        (4, 0),
    ];
}
