namespace Zorvanta.Contract.Match;

/// <summary>What holds in every match, whatever is played.</summary>
public static class MatchRules
{
    /// <summary>The mode of two players; the tables have no place for more.</summary>
    public const string TwoPlayers = "Players2Mode";

    /// <summary>In seconds. Then the clock shoots.</summary>
    public const int TurnTime = 30;

    /// <summary>Draws that a player may offer.</summary>
    public const int MAX_DRAW_PROPOSALS = 5;
}
