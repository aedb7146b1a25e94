namespace Zorvanta.Rules;

/// <summary>How much a carambole opponent likes each number of cushions in a turn. It may like a miss best.</summary>
public sealed class CaramboleTaste
{
    const int Counts = 5;

    readonly int[] liking;

    /// <param name="random">Chooses the preferences.</param>
    /// <param name="mostForMiss">The highest value that a miss can have.</param>
    /// <param name="mostForScore">The highest value that a number of cushions can have.</param>
    public CaramboleTaste(Random random, int mostForMiss, int mostForScore)
    {
        bool isContrary = random.Next(3) == 2;
        liking = [.. Enumerable.Range(0, Counts).Select(
            count => random.Next((count == 0 ? mostForMiss : mostForScore) + 1) * (isContrary ? -1 : 1))];
    }

    public int LikingOf(int cushions) => cushions < Counts ? liking[cushions] : 0;
}
