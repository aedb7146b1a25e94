using Zorvanta.Contract.Account;
using Zorvanta.Game.Net;

namespace Zorvanta.Game.Account;

/// <summary>The player's account has got its address and password.</summary>
public sealed class OnBindEmailAndPasswordResponseCommand(Session session, AccountAnswers answers)
    : MessageCommand<BindEmailAndPasswordResponse>
{
    protected override void Run(BindEmailAndPasswordResponse answer)
    {
        session.Secure(answer);
        answers.Registered.Send(answer);
    }
}
