namespace Zorvanta.Server.Serving;

/// <summary>
/// How much of the server's time somebody takes at a time, as a rule. Who asks for little is answered first, so that nobody
/// waits for a crowd that asks for much.
/// </summary>
sealed class UsualCost
{
    const double OfNewcomer = 0.5;

    /// <summary>So many of the last answers count.</summary>
    const int Memory = 10;

    int count = 1;

    public double Milliseconds { get; private set; } = OfNewcomer;

    public void Add(TimeSpan spent)
    {
        count = Math.Min(count + 1, Memory);
        Milliseconds += (spent.TotalMilliseconds - Milliseconds) / count;
    }
}
