namespace Zorvanta.Contract;

/// <summary>Why a client disconnected. The reason decides how the game reconnects.</summary>
public static class DisconnectionTypes
{
    public const string CONNECTION_CHECKER = "connection_checker";
    public const string ACTION_ERROR = "action_error";
    public const string ENTER_LATE_TO_MATCH = "enter_late_to_match";
    public const string APPLICATION_ON_BACKGROUND_TIMEOUT = "application_on_background_timeout";
    public const string APPLICATION_NETWORK_ERROR = "application_network_error";
    public const string USER_LOGIN = "user_loging";
    public const string GAME_ERROR = "game_error";
    public const string CONNECTION_FAIL = "connection_fail";

    /// <summary>The server has failed to do what the player asked for, for example because its disk is full.</summary>
    public const string SERVER_ERROR = "server_error";
}
