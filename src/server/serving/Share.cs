namespace Zorvanta.Server.Serving;

/// <summary>What somebody has had of the server's time, in milliseconds.</summary>
sealed class Share
{
    /// <summary>As <see cref="FairQueue{T}"/> counts it.</summary>
    public double Served { get; set; }

    /// <summary>What he asks for at a time. The newest counts as much as all before it.</summary>
    public double Usual { get; private set; }

    public void Add(TimeSpan spent)
    {
        Served += spent.TotalMilliseconds;
        Usual = (Usual + spent.TotalMilliseconds) / 2;
    }
}
