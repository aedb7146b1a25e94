using Zorvanta.Engine.Display;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Account;

/// <summary>
/// Opens the short registration over the current scene, for everything that guests can't do. Afterwards the player continues
/// where they were.
/// </summary>
public sealed class LiveRegisterLauncher(
    IPanelLoader panelLoader, ISession session, ISmartfoxServerMediator server, INotificationPanelLauncher notifications)
{
    // What the player wanted to do. It determines the texts of the panel.
    public const string GENERIC_REASON = "generic";
    public const string PLAY_REASON = "PLAY";
    public const string CHALLENGE_REASON = "CHALLENGE";
    public const string CHAT_REASON = "CHAT";
    public const string COIN_REASON = "COIN";
    public const string VIP_REASON = "VIP";
    public const string SUGGEST_REGISTERED_GUEST_REASON = "REGISTERED_GUEST";
    public const string FORCE_REGISTERED_GUEST_REASON = "FORCE_REGISTERED_GUEST";

    /// <param name="wish">What the player wanted to do. It is done as soon as they have an account.</param>
    public void LaunchLiveRegister(string reason = GENERIC_REASON, Action? wish = null) => Launch(reason)?.Wish = wish;

    /// <summary>Opens the form for players who already have an account.</summary>
    /// <param name="name">The name of the account, if it is known.</param>
    public void LaunchLogin(string name = "")
    {
        if (Launch(GENERIC_REASON) is not { } view) return;
        view.ShowLogin(name);
        view.CanRegister = session.Player?.IamAnyKindGuest() != false;
    }

    /// <summary>Returns the caption for buttons that lead to <see cref="LaunchConfirmAccount"/>.</summary>
    public string ConfirmAccountText() =>
        session.Player?.IamAnyKindGuest() == true ? Trans.Login.REGISTER : Trans.Login.live_confirm_account_button;

    /// <summary>
    /// Asks for an e-mail address and a password if only this computer can open the player's account. Guests choose a name first.
    /// </summary>
    public void LaunchConfirmAccount()
    {
        if (session.Player is { } player && !player.IamAnyKindGuest()) Open(GuestLiveConfirmAccountView.RESOURCES_NAME);
        else LaunchLiveRegister(SUGGEST_REGISTERED_GUEST_REASON);
    }

    GuestLiveRegisterView? Launch(string reason)
    {
        var view = Open(GuestLiveRegisterView.RESOURCES_NAME)?.Get<GuestLiveRegisterView>();
        view?.Reason = reason;
        return view;
    }

    DisplayObject? Open(string panel)
    {
        // The name must not change during a match, and passwords are only sent over a safe connection.
        string problem = server.IamPlayingOnlineMatch() ? Trans.Login.after_the_match
            : server.IsPrivate ? "" : Trans.Login.no_safe_connection;
        if (problem.Length == 0) return panelLoader.Go(new PopUpPanelLoaderModel(panel));
        notifications.Toast(problem);
        return null;
    }
}
