/*
 * Once registered, passes the LoginResult of each ON_LOGIN_ERROR event to the log-in form's view.
 */
using Zorvanta.Contract.Account;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Account;

public sealed class LoginWithEmailMediator(LoginWithEmailView view) : Mediator
{
    public override void OnRegister() => Listen<LoginResult>(CoreEvents.ON_LOGIN_ERROR, view.ShowError);
}
