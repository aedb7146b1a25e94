using Zorvanta.Contract.Account;
using Zorvanta.Game.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Account;

/// <summary>
/// Saves the new token after a change of the password, or reports that the old password was wrong. With the old password, the
/// server also removes the Facebook profile from the account.
/// </summary>
public sealed class ChangePasswordResponseCommand(
    Session session, IEncripter encripter, INotificationPanelLauncher notifications, AccountAnswers answers)
    : MessageCommand<ChangePasswordResponse>
{
    protected override void Run(ChangePasswordResponse answer)
    {
        if (answer.StatusResponse && session.Player is { } player)
        {
            notifications.Toast(player.FacebookBusinessToken.Length > 0
                ? Trans.Settings.PasswordModifiedAndUnlinked : Trans.Settings.PasswordModified);
            player.FacebookBusinessToken = "";
            session.SaveLastSessionToken(encripter.Decode(answer.NewEncodedSessionToken));
            session.SavePlayer(player);
        }
        answers.PasswordChanged.Send(answer);
    }
}
