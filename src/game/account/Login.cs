using Zorvanta.Contract.Players;
using Zorvanta.Engine;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Account;

/// <summary>The ways to log in. The answer comes as "ON_LOGIN", whichever was taken.</summary>
public sealed class Login(
    ISession session, ISmartfoxServerMediator sfsMediator, PlayerLoginDtoRepository repository, IDeviceFactory deviceFactory,
    ILoaderPanelLauncher loader, Stage stage)
{
    string submittedToken = "";
    bool isRenewal;

    /// <summary>The scene in which the player wants to go on after the log-in; home when empty.</summary>
    public string NextSceneAfterLogin { get; set; } = "";

    public void Submit(string username, string rawPassword, string nextSceneAfterLogin = "")
    {
        NextSceneAfterLogin = nextSceneAfterLogin;
        Submit(new LoginInfo(username, rawPassword, "", deviceFactory.Create()));
    }

    public void SubmitSessionTokenLogin(string username, string sessionToken) =>
        Submit(new LoginInfo(username, "", sessionToken, deviceFactory.Create()));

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
            sfsMediator.SubmitGuestRegister(new()
            {
                Sex = SexDto.UNDEFINED,
                CountryCode = stage.Services.Machine.Country,
                Language = Trans.Localizer.Language,
            });
        }
    }

    /// <summary>The server has refused the log-in: a token that opens nothing is not tried again.</summary>
    public void Refuse()
    {
        if (submittedToken.Length == 0) return;
        if (repository.Find()?.sessionToken == submittedToken) repository.Remove();
        if (repository.FindGuest()?.sessionToken == submittedToken) repository.RemoveGuest();
    }

    void Submit(LoginInfo info)
    {
        (submittedToken, isRenewal, IsByPassword) = (info.SessionToken, false, info.Password.Length > 0);
        sfsMediator.SubmitLogin(info);
        loader.Show();
    }
}
