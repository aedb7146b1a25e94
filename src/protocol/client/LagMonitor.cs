namespace Zorvanta.Protocol;

/// <summary>Decides when to measure the round trip to the server, and returns the mean of the last measurements.</summary>
sealed class LagMonitor(TimeProvider time)
{
    static readonly TimeSpan Interval = TimeSpan.FromSeconds(4);
    const int Kept = 2;

    readonly Queue<double> measured = [];
    long lastSent = time.GetTimestamp();

    public bool IsDue()
    {
        if (time.GetElapsedTime(lastSent) < Interval) return false;
        lastSent = time.GetTimestamp();
        return true;
    }

    public int Measure()
    {
        measured.Enqueue(time.GetElapsedTime(lastSent).TotalMilliseconds);
        if (measured.Count > Kept) measured.Dequeue();
        return (int)Math.Round(measured.Average());
    }
}
