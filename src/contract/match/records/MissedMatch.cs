namespace Zorvanta.Contract.Match;

/// <summary>The result of a match that the player's game hasn't shown.</summary>
public sealed class MissedMatch
{
    /// <summary>The other player's name.</summary>
    public string opponent { get; set; } = "";

    /// <summary>The coins that the player won.</summary>
    public int coins { get; set; }

    public bool isDraw { get; set; }

    /// <summary>Whether the match was cancelled and the player got the stake back.</summary>
    public bool isInvalid { get; set; }
}
