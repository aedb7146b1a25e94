using Zorvanta.Contract.Account;
using Zorvanta.Contract.Players;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Account;

/// <summary>The ways to log in. <see cref="OnLoginCommand"/> takes the answer, whichever was taken.</summary>
public sealed class Login(
    ISession session, ISmartfoxServerMediator sfsMediator, PlayerLoginDtoRepository repository,
    ILoaderPanelLauncher loader, GeoLocator geoLocator)
{
    string submittedToken = "";
    Action? wish;
    bool isRenewal;

    /// <summary>The scene in which the player wants to go on after the log-in; home when empty.</summary>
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

    /// <summary>The server asks Facebook, and then sends a token for the log-in itself.</summary>
    public void RequestFacebookLogin(FacebookBrowserLogin profile)
    {
        sfsMediator.SubmitFacebookLogin(profile);
        loader.Show();
    }

    /// <summary>
    /// What the player wanted when he was asked for an account: the next log-in leads to it. No other does, as he may want
    /// something else by then.
    /// </summary>
    public void GoOnAfterLogin(string nextScene, Action? newWish = null) => (NextSceneAfterLogin, wish) = (nextScene, newWish);

    /// <summary>The scene in which he goes on now; the next log-in is another matter.</summary>
    public string TakeNextScene()
    {
        string scene = NextSceneAfterLogin;
        NextSceneAfterLogin = "";
        return scene;
    }

    /// <summary>Does what the player wanted to do with an account, once. False when there was nothing.</summary>
    public bool FulfilWish()
    {
        var fulfil = wish;
        wish = null;
        fulfil?.Invoke();
        return fulfil != null;
    }

    /// <summary>The last log-in was typed in, into a form that tells what comes of it.</summary>
    public bool IsByPassword { get; private set; }

    /// <summary>Logs the same player in again, as the server knows him now. He stays where he is.</summary>
    public void Renew()
    {
        SubmitSessionTokenLogin(session.Player!.Username, session.Player.SessionToken);
        isRenewal = true;
    }

    /// <summary>The log-in has been answered; tells whether it was only a renewal.</summary>
    public bool Finish()
    {
        bool wasRenewal = isRenewal;
        isRenewal = false;
        return wasRenewal;
    }

    /// <summary>A wrong password costs nobody his place: whoever played here before goes on. False when nobody did.</summary>
    public bool TakeBack()
    {
        if (!IsByPassword || session.Player?.IamGuest() != false) return false;
        Renew();
        return true;
    }

    /// <summary>For whoever just wants to play: the account that this device has for guests, or a new one.</summary>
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
    /// The server has refused the log-in. A token that opens nothing now may do so tomorrow, such as at another server: the
    /// device keeps it until somebody else has logged in.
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
