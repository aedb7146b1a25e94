namespace Zorvanta.Rules;

/// <summary>
/// What the carambole opponent feels like in a turn: some number of cushions, perhaps none, and so perhaps a miss.
/// </summary>
public sealed class CaramboleTaste
{
    const int Counts = 5;

    readonly int[] liking;

    /// <param name="isEasy">Whoever plays with a beginner thinks twice before he scores.</param>
    public CaramboleTaste(Random random, bool isEasy)
    {
        int thoughts = isEasy ? 4 : 1;
        do liking = Feel(random);
        while (--thoughts > 0 && liking[0] <= liking.Skip(1).Max());
    }

    public int LikingOf(int cushions) => cushions < Counts ? liking[cushions] : 0;

    static int[] Feel(Random random)
    {
        bool isContrary = random.Next(3) == 2;
        return [.. Enumerable.Range(0, Counts).Select(count => random.Next(count == 0 ? 5 : 4) * (isContrary ? -1 : 1))];
    }
}
