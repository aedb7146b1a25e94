namespace Zorvanta.Game.Match;

/// <summary>The events of the platform's layers over the table, and of the draw that players can agree on.</summary>
public static class GameBaseEvents
{
    /// <summary>The server asked for a sign of life.</summary>
    public const string CONNECTION_CHECKER_REQUEST = "CONNECTION_CHECKER_REQUEST";

    public const string PROPOSE_MATCH_DRAW = "PROPOSE_MATCH_DRAW";
    public const string ACCEPT_MATCH_DRAW = "ACCEPT_MATCH_DRAW";
    public const string SERVER_REJECT_MATCH_DRAW = "SERVER_REJECT_MATCH_DRAW";
}
