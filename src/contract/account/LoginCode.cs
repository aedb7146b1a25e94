namespace Zorvanta.Contract.Account;

/// <summary>Why a log-in was refused.</summary>
public static class LoginCode
{
    public const string LOGIN_ERROR_BAD_CREDENTIAL = "LOGIN_ERROR_BAD_CREDENTIAL";
    public const string LOGIN_ERROR_USER_DISABLED = "LOGIN_ERROR_USER_DISABLED";
    public const string LOGIN_ERROR_MIN_CLIENT_VERSION = "LOGIN_ERROR_MIN_CLIENT_VERSION";
}
