using System.Net;

namespace Zorvanta.Server.Connections;

/// <summary>
/// Those whom nobody knows yet, such as who has called and not said which protocol he speaks. Games are quick: when there are
/// too many, whoever has had the most time makes room, at the place where most come from.
/// </summary>
sealed class Callers(int most, int mostFromOnePlace)
{
    readonly Lock access = new();
    readonly List<(IPAddress Place, CancellationTokenSource Patience)> waiting = [];

    /// <param name="patience">Cancelled when he has to make room.</param>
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
