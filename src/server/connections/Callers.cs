using System.Net;

namespace Zorvanta.Server.Connections;

/// <summary>
/// Those who have called and not said yet which protocol they speak. Games do it at once: when there are too many, whoever
/// has had the most time for it makes room.
/// </summary>
sealed class Callers
{
    const int Most = 2000, MostFromOnePlace = 200;

    readonly Lock access = new();
    readonly List<(IPAddress Place, CancellationTokenSource Patience)> waiting = [];

    /// <param name="patience">Cancelled when he has to make room.</param>
    public void Add(IPAddress place, CancellationTokenSource patience)
    {
        lock (access)
        {
            if (waiting.Count(other => other.Place.Equals(place)) >= MostFromOnePlace)
                SendAway(waiting.FindIndex(other => other.Place.Equals(place)));
            else if (waiting.Count >= Most) SendAway(0);
            waiting.Add((place, patience));
        }
    }

    public void Remove(CancellationTokenSource patience)
    {
        lock (access) waiting.RemoveAll(caller => caller.Patience == patience);
    }

    void SendAway(int index)
    {
        waiting[index].Patience.CancelAsync();
        waiting.RemoveAt(index);
    }
}
