using System.Net;

namespace Zorvanta.Server.Connections;

/// <summary>
/// Limits the connections that haven't shown yet what they want, for example which protocol they speak. Real clients do so
/// quickly. When there are too many, the oldest one from the address with the most is closed.
/// </summary>
sealed class Callers(int most, int mostFromOnePlace)
{
    readonly Lock access = new();
    readonly List<(IPAddress Place, CancellationTokenSource Patience)> waiting = [];

    /// <param name="patience">Cancelled when the connection has to make room.</param>
    public void Add(IPAddress place, CancellationTokenSource patience)
    {
        lock (access)
        {
            if (waiting.Count(other => other.Place.Equals(place)) >= mostFromOnePlace) SendAway(place);
            else if (waiting.Count >= most) SendAway(waiting.CountBy(other => other.Place).MaxBy(count => count.Value).Key);
            waiting.Add((place, patience));
        }
    }

    public void Remove(CancellationTokenSource patience)
    {
        lock (access) waiting.RemoveAll(caller => caller.Patience == patience);
    }

    void SendAway(IPAddress place)
    {
        int index = waiting.FindIndex(other => other.Place.Equals(place));
        waiting[index].Patience.CancelAsync();
        waiting.RemoveAt(index);
    }
}
