namespace Zorvanta.Server.Connections;

/// <summary>The work that somebody has ordered lately; half of it is forgotten every few seconds.</summary>
sealed class Effort(TimeProvider time)
{
    static readonly TimeSpan HalfLife = TimeSpan.FromSeconds(10);

    double seconds;
    long counted = time.GetTimestamp();

    public double Recent => seconds * Math.Pow(2, -time.GetElapsedTime(counted) / HalfLife);

    public void Add(TimeSpan spent) => (seconds, counted) = (Recent + spent.TotalSeconds, time.GetTimestamp());
}
