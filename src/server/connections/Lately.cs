namespace Zorvanta.Server.Connections;

/// <summary>Measures how much of something there was lately. The amount halves in a fixed time.</summary>
sealed class Lately(TimeProvider time, TimeSpan halfLife)
{
    double amount;
    long counted = time.GetTimestamp();

    public double Amount => amount * Math.Pow(2, -time.GetElapsedTime(counted) / halfLife);

    public void Add(double more) => (amount, counted) = (Amount + more, time.GetTimestamp());
}
