using Zorvanta.Contract.Account;
using Zorvanta.Game.Net;

namespace Zorvanta.Game.Account;

/// <summary>A guest's account has got its name, address and password, and he logs in by the name.</summary>
public sealed class OnBindEmailAccountToGuestCommand(Session session, Login login, AccountAnswers answers)
    : MessageCommand<BindEmailAccountToGuestResponse>
{
    protected override void Run(BindEmailAccountToGuestResponse answer)
    {
        session.Secure(answer);
        answers.Registered.Send(answer);
        if (!answer.HasErrors()) login.Renew();
    }
}
