namespace Zorvanta.Server.Matches;

/// <summary>A player's place in a match, and what is known about them there.</summary>
/// <param name="Account">House players have an account too.</param>
/// <param name="Name">The player's name.</param>
/// <param name="IsHouse">Whether this is a house player.</param>
sealed record MatchSeat(long Account, string Name, bool IsHouse)
{
    /// <summary>The session whose client has loaded the match and receives its actions.</summary>
    public Session? Listener { get; set; }

    /// <summary>Whether the player has left for good. They have lost their stake, however the match ends.</summary>
    public bool HasLeft { get; set; }

    /// <summary>When the player was last seen in the match.</summary>
    public long LastSeen { get; set; }

    /// <summary>By how much the player has exceeded the time of their turns, in the whole match.</summary>
    public TimeSpan Overtime { get; set; }

    /// <summary>Whether the player was disconnected for not playing. The next time, they lose the match.</summary>
    public bool WasLate { get; set; }

    /// <summary>Time of the player's turns that didn't count, as they had to reconnect.</summary>
    public TimeSpan Excused { get; set; }

    /// <summary>How many actions the match had when the player last came back to it.</summary>
    public int LastReturn { get; set; }

    /// <summary>When the server last shot for the player, as they were away.</summary>
    public long LastReplaced { get; set; }

    /// <summary>Whether the player's client has reported how the match ended.</summary>
    public bool HasReported { get; set; }

    /// <summary>Whether the player had reached the venue's daily limit of points before this match.</summary>
    public bool HasDailyPoints { get; set; }

    /// <summary>The number of draws that the player has offered.</summary>
    public int Proposals { get; set; }

    /// <summary>The number of the player's last shots that were made by their client because the time had run out.</summary>
    public int ClockShots { get; set; }

    /// <summary>
    /// Whether the player gets what the result brings. Losers get a few points, but not if they have given up or are away at the
    /// end.
    /// </summary>
    public bool HasStayed { get; set; }

    /// <summary>The player's score after the last shot; null in games without a score.</summary>
    public int? Score { get; set; }

    /// <summary>What the player has earned in the match.</summary>
    public int Coins { get; set; }

    /// <inheritdoc cref="Coins"/>
    public int Points { get; set; }
}
