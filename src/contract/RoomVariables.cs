namespace Zorvanta.Contract;

/// <summary>The variables that the server sets on the room of a match.</summary>
public static class RoomVariables
{
    /// <summary>Followed by 1, 2 or 3: the name of that game mode.</summary>
    public const string GAME_MODE_PREFIX = "g";
    /// <summary>The name of the players mode, which says how many play.</summary>
    public const string PLAYERS_MODE = "p";
    /// <summary>Followed by a user name: whether that user has received the match's first action.</summary>
    public const string INITIAL_STATUS_SENT = "i";
    /// <summary>The name of the venue.</summary>
    public const string VENUE = "v";
    public const string MATCH_ID = "d";
    /// <summary>The number of actions in the match so far.</summary>
    public const string ACTION_BUFFER_SIZE = "b";
    /// <summary>Followed by a seat's index: the record of the player in that seat.</summary>
    public const string PLAYER_AS_SFSOBJECT_PREFIX = "nsfs";
    /// <summary>The names of the house players at the table.</summary>
    public const string NFC_PLAYER_NAMES_PREFIX = "j";
}
