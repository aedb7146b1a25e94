namespace Zorvanta.Rules;

/// <summary>
/// The carambole opponent whose aiming is shown. It stops searching at the first shot that scores off one cushion, and may prefer
/// a miss.
/// </summary>
public sealed class AsyncCaramboleAi(PoolBoard board, bool isOpening, Random random)
    : CaramboleSearch(board, isOpening, directions: 360, new(random, mostForMiss: 4, mostForScore: 3), random)
{
    bool hasSimpleShot;

    protected override IReadOnlyList<(double X, double Y)> Spins { get; } = [(0, 0), (0, -1)];

    protected override bool IsEnough(int cushions, int ballContacts) => hasSimpleShot |= cushions == 1;
}
