using Zorvanta.Contract.Account;
using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Account;

/// <summary>The server's answers to the account forms. The form that has sent the request shows the answer.</summary>
public sealed class AccountAnswers
{
    /// <summary>The answer to a registration, or to new data for an existing account.</summary>
    public Signal<RegistrationAnswer> Registered { get; } = new();

    public Signal SexSelected { get; } = new();

    public Signal<LoginResult> LoginRefused { get; } = new();
    public Signal<ChangePasswordResponse> PasswordChanged { get; } = new();
}
