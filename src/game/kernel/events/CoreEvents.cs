namespace Zorvanta.Game.Kernel;

/// <summary>The events that cross the subsystems. Who sends one describes its payload.</summary>
public static class CoreEvents
{
    public const string ON_CONNECTION = "ON_CONNECTION";
    public const string CONNECTING = "CONNECTING";
    public const string ON_CONNECTION_FAIL = "ON_CONNECTION_FAIL";
    public const string ON_CONNECTION_LOST = "ON_CONNECTION_LOST";
    public const string ON_LOGIN = "ON_LOGIN";
    public const string ON_LOGIN_ERROR = "ON_LOGIN_ERROR";
    public const string ON_SESSION_LOGIN_COMPLETE = "ON_SESSION_LOGIN_COMPLETE";
    public const string ON_JOIN_ROOM = "ON_JOIN_ROOM";
    public const string ON_USER_ENTER_ROOM = "ON_USER_ENTER_ROOM";
    public const string ON_USER_EXIT_ROOM = "ON_USER_EXIT_ROOM";
    public const string ON_OBJECT_MESSAGE = "ON_OBJECT_MESSAGE";
    public const string POST_PROCESS_MATCH_STATUS = "POST_PROCESS_MATCH_STATUS";
    public const string PRE_EXIT_SCENE = "PRE_EXIT_SCENE";
    public const string EXIT_SCENE = "EXIT_SCENE";
    public const string MATCH_CREATED_FROM_ROOM = "MATCH_CREATED_FROM_ROOM";
    public const string GAME_RESYNCRONIZE = "GAME_START_RESYNCRONIZE";
    public const string ON_GO_HOME = "ON_GO_HOME";

    /// <summary>The player can't pay for what he wants; with its price (int).</summary>
    public const string COINS_MISSING = "COINS_MISSING";

    public const string AVATAR_UPDATED = "AVATAR_UPDATED";
    public const string VALID_VIRTUAL_PURCHASE = "VALID_VIRTUAL_PURCHASE";
    public const string ERROR_VIRTUAL_PURCHASE = "ERROR_VIRTUAL_PURCHASE";
    public const string SESSION_PLAYER_SAVED = "SESSION_PLAYER_SAVED";
    public const string SESSION_PLAYER_CHANGED = "SESSION_PLAYER_CHANGED";
    public const string SESSION_SETTINGS_UPDATED = "SESSION_SETTINGS_UPDATED";
    public const string PRODUCTS_STATUS_UPDATED = "PRODUCTS_STATUS_UPDATED";
    public const string CHANGE_PASSWORD = "CHANGE_PASSWORD";
    public const string CHANGE_PASSWORD_ERROR = "CHANGE_PASSWORD_ERROR";
    public const string LOGOUT = "LOGOUT";
    public const string REGISTER_RESULT = "REGISTER_RESULT";
    public const string REGISTER_GUEST_RESULT = "REGISTER_GUEST_RESULT";
    public const string BIND_EMAIL_AND_PASSWORD_RESULT = "BIND_EMAIL_AND_PASSWORD_RESULT";
    public const string BIND_EMAIL_ACCOUNT_TO_GUEST_RESULT = "BIND_EMAIL_ACCOUNT_TO_GUEST_RESULT";
    public const string SERVER_UNDER_MAINTENANCE = "SERVER_UNDER_MAINTENANCE";
    public const string START_LIVE_REGISTER = "START_LIVE_REGISTER";
}
