/*
 * Passes the results of a new registration and of binding an e-mail account to a guest to the same
 * method of the view, ShowAnswer.
 */
using Zorvanta.Contract.Account;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Account;

public sealed class RegisterWithEmailMediator(RegisterWithEmailView view) : Mediator
{
    public override void OnRegister()
    {
        Listen<RegisterResponse>(CoreEvents.REGISTER_RESULT, view.ShowAnswer);
        Listen<BindEmailAccountToGuestResponse>(CoreEvents.BIND_EMAIL_ACCOUNT_TO_GUEST_RESULT, view.ShowAnswer);
    }
}
