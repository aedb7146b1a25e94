namespace Zorvanta.Game.Match;

/// <summary>The events by which a match runs, whatever the game.</summary>
public static class GameFlowEvents
{
    /// <summary>The scene stands: the game builds its table. Every game binds a command to it.</summary>
    public const string GAME_START_MATCH = "GAME_START_MATCH";

    /// <summary>The first turn, whose action sets up the table. Every game binds a command to it.</summary>
    public const string GAME_REQUEST_INITIAL_STATUS = "GAME_REQUEST_INITIAL_STATUS";

    /// <summary>The match is over; carries the <see cref="MatchFinishInfo"/>.</summary>
    public const string GAME_COMUNICATE_FINISH_MATCH = "GAME_COMUNICATE_FINISH_MATCH";

    /// <summary>The server has booked the end of a match.</summary>
    public const string SERVER_ENDED_MATCH = "SERVER_ENDED_MATCH";

    public const string GAME_TURN_TIME_STEP = "GAME_TURN_TIME_STEP";
    public const string GAME_TURN_TIME_OUT = "GAME_TURN_TIME_OUT";

    /// <summary>The player of this device let a turn run out.</summary>
    public const string GAME_PLAYER_INACTIVITY = "GAME_PLAYER_INACTIVITY";

    /// <summary>The player says that somebody is there.</summary>
    public const string GAME_PLAYER_ACTIVE_AGAIN = "GAME_PLAYER_ACTIVE_AGAIN";
}
