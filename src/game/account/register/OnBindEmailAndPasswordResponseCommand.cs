using Zorvanta.Contract.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;

namespace Zorvanta.Game.Account;

/// <summary>The player's account has got its address and password.</summary>
public sealed class OnBindEmailAndPasswordResponseCommand(Session session)
    : MessageCommand<BindEmailAndPasswordResponse>
{
    protected override void Run(BindEmailAndPasswordResponse answer)
    {
        session.Secure(answer);
        Dispatcher.Dispatch(CoreEvents.BIND_EMAIL_AND_PASSWORD_RESULT, answer);
    }
}
