namespace Zorvanta.Rules;

/// <summary>
/// The carambole opponent that shoots without showing how it aims. It tries more spins, and scores more often than
/// <see cref="AsyncCaramboleAi"/>.
/// </summary>
public sealed class CaramboleAI(PoolBoard board, bool isOpening, Random random)
    : CaramboleSearch(board, isOpening, directions: 720, new(random, mostForMiss: 0, mostForScore: 4), random)
{
    /// <summary>The tries of one second. They are counted, not timed, so that every machine finds the same shot.</summary>
    const int MostTries = 60 * ShotsPerFrame;

    int tries;
    bool hasMiss, hasScore;

    protected override IReadOnlyList<(double X, double Y)> Spins { get; } =
        isOpening ? [(0, 0), (0, 1), (0, -1), (1, 0), (-1, 0)] : [(0, 0), (0, 1), (0, -1)];

    protected override bool IsEnough(int cushions, int ballContacts)
    {
        hasMiss |= cushions == 0 && ballContacts >= 2;
        hasScore |= cushions > 0;
        return hasMiss && hasScore || ++tries == MostTries;
    }
}
