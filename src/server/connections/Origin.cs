using System.Net;
using Zorvanta.Server.Serving;

namespace Zorvanta.Server.Connections;

/// <summary>Where connections come from: an address that a household, a school or others may share.</summary>
/// <param name="network">The network that probably belongs to the same customer of an internet provider.</param>
sealed class Origin(string address, IPAddress network, TimeProvider time)
{
    public const string ThisProgram = "this program";

    public string Address => address;

    public IPAddress Network => network;

    /// <summary>The open sessions.</summary>
    public List<Session> Sessions { get; } = [];

    /// <summary>The sessions whose messages haven't been answered yet.</summary>
    public FairQueue<Session> Waiting { get; } = new(session => session.Share);

    /// <summary>The server's time that all sessions of this origin have used.</summary>
    public Share Share { get; } = new();

    /// <summary>Seconds of slow work, such as hashing passwords.</summary>
    public Lately SlowWork { get; } = new(time, TimeSpan.FromSeconds(10));

    /// <summary>How often an e-mail address was entered that belongs to an account already.</summary>
    public Lately TakenAddresses { get; } = new(time, TimeSpan.FromMinutes(10));

    /// <summary>Whether the client runs within this program.</summary>
    public bool IsThisProgram => address == ThisProgram;

    public PasswordTries PasswordTries { get; } = new(time);

    /// <summary>The number of accounts created from this origin.</summary>
    public Lately NewAccounts { get; } = new(time, TimeSpan.FromHours(1));

    /// <summary>The number of requests to Facebook for this origin.</summary>
    public Lately FacebookQuestions { get; } = new(time, TimeSpan.FromMinutes(10));

    public long LastLeft { get; set; }
}
