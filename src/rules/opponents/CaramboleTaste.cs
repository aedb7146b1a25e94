namespace Zorvanta.Rules;

/// <summary>
/// What the carambole opponent feels like in a turn: some number of cushions, perhaps none, and so perhaps a miss.
/// </summary>
public sealed class CaramboleTaste
{
    const int Counts = 5;

    readonly int[] liking;

    public CaramboleTaste(Random random)
    {
        bool isContrary = random.Next(3) == 2;
        liking = [.. Enumerable.Range(0, Counts).Select(count => random.Next(count == 0 ? 5 : 4) * (isContrary ? -1 : 1))];
    }

    public int LikingOf(int cushions) => cushions < Counts ? liking[cushions] : 0;
}
