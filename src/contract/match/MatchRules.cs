namespace Zorvanta.Contract.Match;

/// <summary>Rules that are the same in all games.</summary>
public static class MatchRules
{
    /// <summary>The mode for two players, the only one that the tables support.</summary>
    public const string TwoPlayers = "Players2Mode";

    /// <summary>In seconds. After that, the computer shoots for the player.</summary>
    public const int TurnTime = 30;

    /// <summary>The force of a shot that the clock makes, 0 to 1.</summary>
    public const float ClockForce = 0.8f;

    /// <summary>How many draws a player may offer in a match.</summary>
    public const int MAX_DRAW_PROPOSALS = 5;
}
