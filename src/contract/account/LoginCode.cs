namespace Zorvanta.Contract.Account;

/// <summary>Why a log-in was refused.</summary>
public static class LoginCode
{
    public const string LOGIN_ERROR_BAD_CREDENTIAL = "LOGIN_ERROR_BAD_CREDENTIAL";

    /// <summary>There were too many wrong passwords: the server checks no other for a while.</summary>
    public const string LOGIN_ERROR_WAIT = "LOGIN_ERROR_WAIT";

    /// <summary>Facebook didn't answer the server.</summary>
    public const string LOGIN_ERROR_FACEBOOK_SILENT = "LOGIN_ERROR_FACEBOOK_SILENT";

    /// <summary>The server has failed, for example because its disk is full.</summary>
    public const string LOGIN_ERROR_UNEXPECTED = "LOGIN_ERROR_UNEXPECTED";

    public const string LOGIN_ERROR_USER_DISABLED = "LOGIN_ERROR_USER_DISABLED";
    public const string LOGIN_ERROR_MIN_CLIENT_VERSION = "LOGIN_ERROR_MIN_CLIENT_VERSION";
}
