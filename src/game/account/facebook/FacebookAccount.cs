using Zorvanta.Contract.Account;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Account;

/// <summary>What the server says when the player wants to come in, or be known, by their Facebook profile.</summary>
public sealed class FacebookAccount(
    ISession session, Login login, ISmartfoxServerMediator server, IEncripter encripter, AccountAnswers answers,
    IPanelLoader panels, ILoaderPanelLauncher loader, INotificationPanelLauncher notifications)
{
    /// <summary>The profile has an account.</summary>
    public void Enter(FacebookBrowserLogin account) =>
        login.SubmitSessionTokenLogin(account.Name, encripter.Decode(account.EncodedSessionToken));

    /// <summary>The profile has no account yet, and may have one.</summary>
    public void Register(FacebookRegisterInfo profile)
    {
        loader.Hide();
        panels.Go<RegisterWithFacebookView>(new PopUpPanelLoaderModel(RegisterWithFacebookView.RESOURCES_NAME)).Profile = profile;
    }

    /// <summary>Somebody owns the profile already, or nobody: then it can open the account of who plays here.</summary>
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

    /// <summary>The profile opens the account of who plays here.</summary>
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
            LoginCode.LOGIN_ERROR_FACEBOOK_SILENT => Trans.Login.error_facebook_silent,
            LoginCode.LOGIN_ERROR_WAIT => Trans.Login.error_facebook_wait,
            _ => Trans.Login.error_facebook,
        });
    }

    /// <summary>The name that the player has chosen for a new account has to wait.</summary>
    public void DenyRegistration(FacebookDeniedResponse answer)
    {
        answers.Registered.Send(new RegisterResponse { Code = RegistrationAnswer.UNEXPECTED_ERROR });
        Deny(answer);
    }
}
