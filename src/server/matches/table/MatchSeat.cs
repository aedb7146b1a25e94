namespace Zorvanta.Server.Matches;

/// <summary>A place at a table, and who took it.</summary>
/// <param name="Account">The house's players have one too.</param>
/// <param name="Name">What the others call him.</param>
/// <param name="IsHouse">No person: a device at the table plays for him.</param>
sealed record MatchSeat(long Account, string Name, bool IsHouse)
{
    /// <summary>The connection that wants the match's actions: its table stands ready.</summary>
    public Session? Listener { get; set; }

    /// <summary>He is gone for good and has lost his bet, however the others play on.</summary>
    public bool HasLeft { get; set; }

    /// <summary>When he was last at the table.</summary>
    public long LastSeen { get; set; }

    /// <summary>How much longer than his turns allow he has kept the other one waiting.</summary>
    public TimeSpan Overtime { get; set; }

    /// <summary>He has been sent away for not playing. The next time he has lost.</summary>
    public bool WasLate { get; set; }

    /// <summary>How many actions the match had when he last came back to it.</summary>
    public int LastReturn { get; set; }

    /// <summary>His last shot came from a device that played while he was away.</summary>
    public bool IsReplaced { get; set; }

    /// <summary>His game has told how the match ended.</summary>
    public bool HasReported { get; set; }

    /// <summary>The venue has given him all points of the day before this match.</summary>
    public bool HasDailyPoints { get; set; }

    /// <summary>Draws that he has offered.</summary>
    public int Proposals { get; set; }

    /// <summary>Shots in a row that the clock has made for him.</summary>
    public int ClockShots { get; set; }

    /// <summary>He was there when the match ended, or at least played his last shot himself.</summary>
    public bool HasStayed { get; set; }

    /// <summary>How far he was when the balls last lay still; none where nobody counts.</summary>
    public int? Score { get; set; }

    /// <summary>What the match has brought him.</summary>
    public int Coins { get; set; }

    /// <inheritdoc cref="Coins"/>
    public int Points { get; set; }
}
