namespace Zorvanta.Contract.Account;

/// <summary>The body of <see cref="ExtensionRequestTypes.BIND_EMAIL_ACCOUNT_TO_GUEST"/>.</summary>
public sealed class BindEmailAccountToGuestResponse : SecuredAnswer;
