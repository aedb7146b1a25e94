using Zorvanta.Contract.Account;
using Zorvanta.Game.Net;

namespace Zorvanta.Game.Account;

/// <summary>Logs the player in again by the name that they have chosen.</summary>
public sealed class OnDefineNameResponseCommand(Login login, AccountAnswers answers) : MessageCommand<ChangeUsernameRequest>
{
    protected override void Run(ChangeUsernameRequest answer)
    {
        answers.Registered.Send(new RegisterResponse());
        login.Renew();
    }
}
