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

    /// <summary>Time of the player's turns that didn't count, as they had to reconnect.</summary>
    public TimeSpan Excused { get; set; }

    /// <summary>How many actions the match had when the player last came back to it.</summary>
    public int LastReturn { get; set; }

    /// <summary>The computer made the last shot, as the player was away.</summary>
    public bool IsReplaced { get; set; }

    /// <summary>Shots that the player has made.</summary>
    public int OwnShots { get; set; }

    /// <summary>Shots that the computer has made while the player was away.</summary>
    public int ReplacedShots { get; set; }

    /// <summary>
    /// Whether the computer has made so many of the player's shots that a win would be its own. It plays better than most people.
    /// One or two shots after a disconnect don't matter; more than about a fifth of all do.
    /// </summary>
    public bool IsPlayedByComputer => ReplacedShots > 1 + OwnShots / 4;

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
