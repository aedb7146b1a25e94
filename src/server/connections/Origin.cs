namespace Zorvanta.Server.Connections;

/// <summary>Where connections come from. Guests and strangers from one origin share its part of the server's time.</summary>
sealed class Origin(string address, TimeProvider time)
{
    public string Address => address;

    /// <summary>Of all who come from here.</summary>
    public UsualCost Cost { get; } = new();

    /// <summary>Passwords to hash, for example.</summary>
    public Effort SlowWork { get; } = new(time);

    public PasswordTries PasswordTries { get; } = new(time);

    /// <summary>Accounts that were made from here since anybody was last away for long.</summary>
    public int NewAccounts { get; set; }

    /// <summary>Counted by <see cref="Origins"/>.</summary>
    public int Connections { get; set; }

    public long LastLeft { get; set; }
}
