using Zorvanta.Server.Serving;

namespace Zorvanta.Server.Connections;

/// <summary>Where connections come from. Guests and strangers from one origin share its part of the server's time.</summary>
sealed class Origin(string address, TimeProvider time)
{
    public const string ThisProgram = "this program";

    public string Address => address;

    /// <summary>Of all who come from here.</summary>
    public UsualCost Cost { get; } = new();

    /// <summary>Seconds of work such as hashing passwords.</summary>
    public Lately SlowWork { get; } = new(time, TimeSpan.FromSeconds(10));

    /// <summary>How often somebody gave an e-mail address that has an account already.</summary>
    public Lately TakenAddresses { get; } = new(time, TimeSpan.FromMinutes(10));

    /// <summary>The player at this very machine.</summary>
    public bool IsThisProgram => address == ThisProgram;

    public PasswordTries PasswordTries { get; } = new(time);

    /// <summary>Accounts that were made from here since anybody was last away for long.</summary>
    public int NewAccounts { get; set; }

    /// <summary>Counted by <see cref="Origins"/>.</summary>
    public int Connections { get; set; }

    public long LastLeft { get; set; }
}
