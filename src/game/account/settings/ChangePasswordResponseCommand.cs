using Zorvanta.Contract.Account;
using Zorvanta.Game.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Account;

/// <summary>Saves the new token after a change of the password, or reports that the old password was wrong.</summary>
public sealed class ChangePasswordResponseCommand(
    Session session, IEncripter encripter, INotificationPanelLauncher notifications, AccountAnswers answers)
    : MessageCommand<ChangePasswordResponse>
{
    protected override void Run(ChangePasswordResponse answer)
    {
        if (answer.StatusResponse)
        {
            session.SaveLastSessionToken(encripter.Decode(answer.NewEncodedSessionToken));
            notifications.Toast(Trans.Settings.PasswordModified);
        }
        answers.PasswordChanged.Send(answer);
    }
}
