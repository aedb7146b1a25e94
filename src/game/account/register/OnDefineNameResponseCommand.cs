using Zorvanta.Contract.Account;
using Zorvanta.Game.Net;

namespace Zorvanta.Game.Account;

/// <summary>The account has the name that the player chose, and he logs in by it.</summary>
public sealed class OnDefineNameResponseCommand(Login login, AccountAnswers answers) : MessageCommand<ChangeUsernameRequest>
{
    protected override void Run(ChangeUsernameRequest answer)
    {
        answers.Registered.Send(new RegisterResponse());
        login.Renew();
    }
}
