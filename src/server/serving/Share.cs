namespace Zorvanta.Server.Serving;

/// <summary>The server's time that a session or an origin has used, in milliseconds.</summary>
sealed class Share
{
    /// <summary>The time used, as <see cref="FairQueue{T}"/> counts it.</summary>
    public double Served { get; set; }

    /// <summary>The usual time for a request. The last one counts as much as all before it.</summary>
    public double Usual { get; private set; }

    public void Add(TimeSpan spent)
    {
        Served += spent.TotalMilliseconds;
        Usual = (Usual + spent.TotalMilliseconds) / 2;
    }
}
