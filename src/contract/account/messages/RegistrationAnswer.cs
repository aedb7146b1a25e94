using Zorvanta.Protocol;

namespace Zorvanta.Contract.Account;

/// <summary>The common part of the answers to all kinds of registration.</summary>
public abstract class RegistrationAnswer
{
    public const string REGISTRATION_OK = "REGISTRATION_OK";
    public const string USERNAME_OR_EMAIL_ERROR = "USERNAME_OR_EMAIL_ERROR";
    public const string USER_ALREADY_EXISTS = "USER_ALREADY_EXISTS";
    public const string PASSWORD_ERROR = "PASSWORD_ERROR";
    public const string UNEXPECTED_ERROR = "UNEXPECTED_ERROR";

    [SfsConvert("A")] public string Code { get; set; } = REGISTRATION_OK;

    /// <summary>Whether the error concerns the e-mail address and not the name.</summary>
    [SfsConvert("F")] public bool IsAboutEmail { get; set; }

    public bool HasErrors() => Code != REGISTRATION_OK;

    public bool HasPasswordError() => Code == PASSWORD_ERROR;
}
