using Zorvanta.Contract.Account;
using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Account;

/// <summary>What the server says to the forms about accounts: the one that has asked shows it.</summary>
public sealed class AccountAnswers
{
    /// <summary>To a new account, or to more that a player told of the one he has.</summary>
    public Signal<RegistrationAnswer> Registered { get; } = new();

    public Signal SexSelected { get; } = new();

    public Signal<LoginResult> LoginRefused { get; } = new();
    public Signal<ChangePasswordResponse> PasswordChanged { get; } = new();
}
