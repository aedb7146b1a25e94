namespace Zorvanta.Server.Serving;

/// <summary>
/// Shares the server's time fairly between all that wait. The order is that in which they would finish if all were served at
/// once, at the same speed. So short requests hardly wait for long ones, and the longer one waits, the fewer come before it.
/// </summary>
sealed class FairQueue<T>(Func<T, Share> shareOf)
{
    /// <summary>
    /// The greatest advantage, in milliseconds, that newcomers and occasional senders have over those that send without a pause.
    /// It is enough for a log-in and the first requests.
    /// </summary>
    const double MostAhead = 10;

    readonly PriorityQueue<T, (double End, long Number)> waiting = new();

    /// <summary>
    /// Half of the time that each would have had by now. Those that return after a pause start with it, so nobody can save up
    /// time. It rises whenever anybody is served, so that everybody's turn comes.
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

    /// <summary>Must be called for the one that was taken, before it is added again.</summary>
    public void Charge(T one, TimeSpan spent)
    {
        shareOf(one).Add(spent);
        level += spent.TotalMilliseconds / (waiting.Count + 1) / 2;
    }
}
