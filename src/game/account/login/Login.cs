using Zorvanta.Contract.Account;
using Zorvanta.Contract.Players;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Account;

/// <summary>The ways to log in. <see cref="OnLoginCommand"/> handles the answer to each of them.</summary>
public sealed class Login(
    ISession session, ISmartfoxServerMediator sfsMediator, PlayerLoginDtoRepository repository,
    ILoaderPanelLauncher loader, GeoLocator geoLocator)
{
    string submittedToken = "";
    Action? wish;
    bool isRenewal;

    /// <summary>The scene to open after the log-in. Empty for the lobby.</summary>
    public string NextSceneAfterLogin { get; private set; } = "";

    /// <summary>The name with which the last log-in was submitted.</summary>
    public string SubmittedName { get; private set; } = "";

    public void Submit(string username, string rawPassword, string nextSceneAfterLogin = "", Action? wish = null)
    {
        GoOnAfterLogin(nextSceneAfterLogin, wish);
        Submit(new LoginInfo(username, rawPassword, ""));
    }

    public void SubmitSessionTokenLogin(string username, string sessionToken) =>
        Submit(new LoginInfo(username, "", sessionToken));

    /// <summary>
    /// Sends the profile to the server. The server checks it with Facebook, and answers with a token for the log-in.
    /// </summary>
    public void RequestFacebookLogin(FacebookBrowserLogin profile)
    {
        sfsMediator.SubmitFacebookLogin(profile);
        loader.Show();
    }

    /// <summary>
    /// Sets what the player wanted to do when they were asked for an account. Only the next log-in leads to it, because later the
    /// player may want something else.
    /// </summary>
    public void GoOnAfterLogin(string nextScene, Action? newWish = null) => (NextSceneAfterLogin, wish) = (nextScene, newWish);

    /// <summary>Returns the scene to open now, and resets it for the next log-in.</summary>
    public string TakeNextScene()
    {
        string scene = NextSceneAfterLogin;
        NextSceneAfterLogin = "";
        return scene;
    }

    /// <summary>Does once what the player wanted to do with an account. Returns false if there was nothing.</summary>
    public bool FulfilWish()
    {
        // Someone who is still a guest has given up the log-in.
        var fulfil = session.Player?.IamGuest() == false ? wish : null;
        wish = null;
        fulfil?.Invoke();
        return fulfil != null;
    }

    /// <summary>Whether the last log-in was by a password. Then the form shows the result.</summary>
    public bool IsByPassword { get; private set; }

    /// <summary>Logs the same player in again after a change of their account. They stay in the current scene.</summary>
    public void Renew()
    {
        SubmitSessionTokenLogin(session.Player!.Username, session.Player.SessionToken);
        isRenewal = true;
    }

    /// <summary>Called when the log-in has been answered. Returns whether it was only a renewal.</summary>
    public bool Finish()
    {
        bool wasRenewal = isRenewal;
        isRenewal = false;
        return wasRenewal;
    }

    /// <summary>After a wrong password, logs the previous player in again. Returns false if there was none.</summary>
    public bool TakeBack()
    {
        if (!IsByPassword || session.Player?.IamGuest() != false) return false;
        Renew();
        return true;
    }

    /// <summary>Logs in to the guest account stored on this computer, or to a new one.</summary>
    public void SubmitGuest()
    {
        if (repository.FindGuest() is { } guest)
        {
            SubmitSessionTokenLogin(guest.username, guest.sessionToken);
        }
        else
        {
            geoLocator.GetCountry(country => sfsMediator.SubmitGuestRegister(new()
            {
                Sex = SexDto.UNDEFINED,
                CountryCode = country,
                Language = Trans.Localizer.Language,
            }));
        }
    }

    /// <summary>
    /// Called when the server has refused the log-in. The stored token is kept until another player has logged in, because it may
    /// be valid again later, for example at another server.
    /// </summary>
    public void Refuse()
    {
        if (submittedToken.Length > 0) repository.Refuse(submittedToken);
    }

    void Submit(LoginInfo info)
    {
        (submittedToken, isRenewal, IsByPassword) = (info.SessionToken, false, info.Password.Length > 0);
        SubmittedName = info.Username;
        sfsMediator.SubmitLogin(info);
        loader.Show();
    }
}
