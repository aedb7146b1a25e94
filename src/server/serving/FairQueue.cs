namespace Zorvanta.Server.Serving;

/// <summary>
/// Shares the server's time among those who wait. First comes who would have got first what he asks for if all were served at
/// once, each as fast as the others: who asks for little hardly waits for those who ask for much, and the longer one waits,
/// the fewer come before him.
/// </summary>
sealed class FairQueue<T>(Func<T, Share> shareOf)
{
    /// <summary>
    /// In milliseconds. So much more than one who comes new, or asks now and then, has had whoever asks without a pause: a log-in
    /// and a first look around come before him.
    /// </summary>
    const double MostAhead = 10;

    readonly PriorityQueue<T, (double End, long Number)> waiting = new();

    /// <summary>
    /// Half of what each would have had by now. Nobody saves up: who comes back after a pause begins with it. It rises as long as
    /// anybody is served, so that everybody's turn comes.
    /// </summary>
    double level;
    long lastNumber;

    public int Count => waiting.Count;

    public void Add(T one)
    {
        var share = shareOf(one);
        share.Served = Math.Clamp(share.Served, level, level + MostAhead);
        waiting.Enqueue(one, (share.Served + share.Usual, ++lastNumber));
    }

    public T TakeNext() => waiting.Dequeue();

    public void Remove(T one) => waiting.Remove(one, out _, out _);

    /// <summary>Call it for the one who was taken, before he waits again.</summary>
    public void Charge(T one, TimeSpan spent)
    {
        shareOf(one).Add(spent);
        level += spent.TotalMilliseconds / (waiting.Count + 1) / 2;
    }
}
