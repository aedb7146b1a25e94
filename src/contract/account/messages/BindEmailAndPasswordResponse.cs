namespace Zorvanta.Contract.Account;

/// <summary>The body of <see cref="ExtensionRequestTypes.BIND_EMAIL_AND_PASSWORD_RESPONSE"/>.</summary>
public sealed class BindEmailAndPasswordResponse : SecuredAnswer;
