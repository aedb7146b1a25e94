/*
 * Hands the response of CoreEvents.BIND_EMAIL_AND_PASSWORD_RESULT to the view's ShowAnswer, which
 * decides between errors and success.
 */
using Zorvanta.Contract.Account;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Account;

public sealed class GuestLiveConfirmAccountMediator(GuestLiveConfirmAccountView view) : Mediator
{
    public override void OnRegister() =>
        Listen<BindEmailAndPasswordResponse>(CoreEvents.BIND_EMAIL_AND_PASSWORD_RESULT, view.ShowAnswer);
}
