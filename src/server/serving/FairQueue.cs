namespace Zorvanta.Server.Serving;

/// <summary>
/// Shares the server's time among those who wait. First comes who would have got first what he asks for if all were served at
/// once, each as fast as the others: who asks for little hardly waits for those who ask for much, and the longer one waits,
/// the fewer come before him.
/// </summary>
sealed class FairQueue<T>(Func<T, Share> shareOf)
{
    readonly PriorityQueue<T, (double End, long Number)> waiting = new();

    /// <summary>What each would have had by now. Nobody saves up: who comes back after a pause begins with it.</summary>
    double level;
    long lastNumber;

    public int Count => waiting.Count;

    public void Add(T one)
    {
        var share = shareOf(one);
        share.Served = Math.Max(share.Served, level);
        waiting.Enqueue(one, (share.Served + share.Usual, ++lastNumber));
    }

    public T TakeNext() => waiting.Dequeue();

    /// <summary>Call it for the one who was taken, before he waits again.</summary>
    public void Charge(T one, TimeSpan spent)
    {
        shareOf(one).Add(spent);
        level += spent.TotalMilliseconds / (waiting.Count + 1);
    }
}
