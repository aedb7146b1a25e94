namespace Zorvanta.Server.Connections;

/// <summary>How much of something there was lately; half of it is forgotten after a while.</summary>
sealed class Lately(TimeProvider time, TimeSpan halfLife)
{
    double amount;
    long counted = time.GetTimestamp();

    public double Amount => amount * Math.Pow(2, -time.GetElapsedTime(counted) / halfLife);

    public void Add(double more) => (amount, counted) = (Amount + more, time.GetTimestamp());
}
