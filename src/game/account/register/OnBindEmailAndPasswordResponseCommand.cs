using Zorvanta.Contract.Account;
using Zorvanta.Game.Net;

namespace Zorvanta.Game.Account;

/// <summary>Updates the player after their account has got an e-mail address and a password.</summary>
public sealed class OnBindEmailAndPasswordResponseCommand(Session session, AccountAnswers answers)
    : MessageCommand<BindEmailAndPasswordResponse>
{
    protected override void Run(BindEmailAndPasswordResponse answer)
    {
        session.Secure(answer);
        answers.Registered.Send(answer);
    }
}
