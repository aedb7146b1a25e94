namespace Zorvanta.Server.Connections;

/// <summary>The server's time that somebody has cost lately; half of it is forgotten every few seconds.</summary>
sealed class Effort(TimeProvider time)
{
    static readonly TimeSpan HalfLife = TimeSpan.FromSeconds(10);

    // A crowd of newcomers stands behind those who have been here quietly.
    double milliseconds = 5;
    long counted = time.GetTimestamp();

    public double Recent => milliseconds * Math.Pow(2, -time.GetElapsedTime(counted) / HalfLife);

    public void Add(TimeSpan spent) =>
        (milliseconds, counted) = (Recent + spent.TotalMilliseconds, time.GetTimestamp());
}
