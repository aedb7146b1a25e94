namespace Zorvanta.Contract.Match;

/// <summary>How a match ended for a player whose game didn't show it.</summary>
public sealed class MissedMatch
{
    /// <summary>The other player's name.</summary>
    public string opponent { get; set; } = "";

    /// <summary>What he got for it; none when he lost.</summary>
    public int coins { get; set; }

    public bool isDraw { get; set; }

    /// <summary>The match doesn't count, and he has his bet back.</summary>
    public bool isInvalid { get; set; }
}
