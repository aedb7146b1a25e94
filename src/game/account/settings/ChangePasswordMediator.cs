/*
 * Connects two events of a password change to the view: CHANGE_PASSWORD calls Close, and
 * CHANGE_PASSWORD_ERROR passes its response to Refuse.
 */
using Zorvanta.Contract.Account;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Account;

public sealed class ChangePasswordMediator(ChangePasswordView view) : Mediator
{
    public override void OnRegister()
    {
        Listen(CoreEvents.CHANGE_PASSWORD, view.Close);
        Listen<ChangePasswordResponse>(CoreEvents.CHANGE_PASSWORD_ERROR, view.Refuse);
    }
}
