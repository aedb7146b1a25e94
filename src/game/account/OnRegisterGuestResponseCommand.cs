using Zorvanta.Contract.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;

namespace Zorvanta.Game.Account;

/// <summary>The server has made an account for a guest, who logs in to it at once.</summary>
public sealed class OnRegisterGuestResponseCommand(Login login) : MessageCommand<RegisterGuestResponse>
{
    protected override void Run(RegisterGuestResponse answer)
    {
        if (!answer.HasErrors()) login.SubmitSessionTokenLogin(answer.Username, answer.SessionToken);
        Dispatcher.Dispatch(CoreEvents.REGISTER_GUEST_RESULT, answer);
    }
}
