using Zorvanta.Contract.Account;
using Zorvanta.Game.Net;

namespace Zorvanta.Game.Account;

/// <summary>
/// Logs a guest in again by their new name, after the account has got a name, an e-mail address and a password.
/// </summary>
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
