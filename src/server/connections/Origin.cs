using System.Net;
using Zorvanta.Server.Serving;

namespace Zorvanta.Server.Connections;

/// <summary>Where connections come from: a household, a school or whoever else shares an address.</summary>
/// <param name="network">Whom the address belongs to, as far as one can tell.</param>
sealed class Origin(string address, IPAddress network, TimeProvider time)
{
    public const string ThisProgram = "this program";

    public string Address => address;

    public IPAddress Network => network;

    /// <summary>Those who are here.</summary>
    public List<Session> Sessions { get; } = [];

    /// <summary>Those of them who have said something that nobody has answered yet.</summary>
    public FairQueue<Session> Waiting { get; } = new(session => session.Share);

    /// <summary>Of all who come from here.</summary>
    public Share Share { get; } = new();

    /// <summary>Seconds of work such as hashing passwords.</summary>
    public Lately SlowWork { get; } = new(time, TimeSpan.FromSeconds(10));

    /// <summary>How often somebody gave an e-mail address that has an account already.</summary>
    public Lately TakenAddresses { get; } = new(time, TimeSpan.FromMinutes(10));

    /// <summary>The player at this very machine.</summary>
    public bool IsThisProgram => address == ThisProgram;

    public PasswordTries PasswordTries { get; } = new(time);

    /// <summary>Accounts that were made from here.</summary>
    public Lately NewAccounts { get; } = new(time, TimeSpan.FromHours(1));

    /// <summary>What Facebook was asked for those who come from here.</summary>
    public Lately FacebookQuestions { get; } = new(time, TimeSpan.FromMinutes(10));

    public long LastLeft { get; set; }
}
