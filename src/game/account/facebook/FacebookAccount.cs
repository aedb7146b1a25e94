using Zorvanta.Contract.Account;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Account;

/// <summary>Handles the server's answers when a player logs in with Facebook, or links their account to it.</summary>
public sealed class FacebookAccount(
    ISession session, Login login, ISmartfoxServerMediator server, IEncripter encripter, AccountAnswers answers,
    IPanelLoader panels, ILoaderPanelLauncher loader, INotificationPanelLauncher notifications)
{
    /// <summary>Logs in to the account that belongs to the profile.</summary>
    public void Enter(FacebookBrowserLogin account) =>
        login.SubmitSessionTokenLogin(account.Name, encripter.Decode(account.EncodedSessionToken));

    /// <summary>Registers an account for a profile that has none.</summary>
    public void Register(FacebookRegisterInfo profile)
    {
        loader.Hide();
        panels.Go<RegisterWithFacebookView>(new PopUpPanelLoaderModel(RegisterWithFacebookView.RESOURCES_NAME)).Profile = profile;
    }

    /// <summary>
    /// Links the profile to the current player's account. If it already belongs to another one, the player can switch to that.
    /// </summary>
    public void Bind(UserIdByFacebookAccessToken owner)
    {
        var request = new BindFacebookAccountInfo { FacebookAccessToken = owner.FacebookAccessToken };
        if (owner.UserId.Length == 0)
        {
            server.SubmitBindFacebookAccount(request);
            return;
        }
        loader.Hide();
        notifications.Confirm(
            Trans.Login.already_facebook_account_user,
            Trans.Login.accept_autologin_facebook_account_user,
            Trans.Vars(Trans.Login.reject_autologin_facebook_account_user, ("name", session.Player?.ShownName() ?? "")),
            () => server.SubmitBindFacebookAccount(request));
    }

    /// <summary>Called when the profile has been linked to the current player's account.</summary>
    public void Keep(BindFacebookAccountResponse answer)
    {
        loader.Hide();
        if (session.Player is not { } player) return;
        player.FacebookBusinessToken = answer.FacebookBusinessToken;
        session.SavePlayer(player);
        notifications.Toast(Trans.Login.facebook_linked);
    }

    public void Deny(FacebookDeniedResponse answer)
    {
        loader.Hide();
        notifications.Toast(answer.Code switch
        {
            LoginCode.LOGIN_ERROR_USER_DISABLED => Trans.Login.error_login_user_disabled,
            LoginCode.LOGIN_ERROR_UNEXPECTED => Trans.Login.error_unexpected,
            LoginCode.LOGIN_ERROR_FACEBOOK_SILENT => Trans.Login.error_facebook_silent,
            LoginCode.LOGIN_ERROR_WAIT => Trans.Login.error_facebook_wait,
            _ => Trans.Login.error_facebook,
        });
    }

    /// <summary>Shows the refusal, and makes the registration form available again.</summary>
    public void DenyRegistration(FacebookDeniedResponse answer)
    {
        answers.Registered.Send(new RegisterResponse { Code = RegistrationAnswer.UNEXPECTED_ERROR });
        Deny(answer);
    }
}
