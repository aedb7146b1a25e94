namespace Zorvanta.Physics;

/// <summary>A triangle with the black ball in its middle, a solid and a striped ball in the back corners.</summary>
public sealed class Pool8BallInitializer(PoolTableConfig tableConfig, Random random)
    : RackInitializer(tableConfig, random, Triangle, (8, BLACK_POSITION), (3, SOLID_POSITION), (12, STRIPED_POSITION))
{
    public const int BLACK_POSITION = 4;
    public const int SOLID_POSITION = 10;
    public const int STRIPED_POSITION = 14;

    static readonly (int Column, int Row)[] Triangle =
    [
        (0, 0),
        (1, -1), (1, 1),
        (2, -2), (2, 0), (2, 2),
        (3, -3), (3, -1), (3, 1), (3, 3),
        (4, -4), (4, -2), (4, 0), (4, 2), (4, 4),
    ];
}
