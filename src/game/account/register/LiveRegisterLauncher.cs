using Zorvanta.Engine.Display;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Account;

/// <summary>
/// Opens the short registration over whatever the player is doing, for everything that a guest can't do. Afterwards he is
/// where he was.
/// </summary>
public sealed class LiveRegisterLauncher(
    IPanelLoader panelLoader, ISession session, ISmartfoxServerMediator server, INotificationPanelLauncher notifications)
{
    // What the player wanted; the panel's title says it.
    public const string GENERIC_REASON = "generic";
    public const string PLAY_REASON = "PLAY";
    public const string CHALLENGE_REASON = "CHALLENGE";
    public const string CHAT_REASON = "CHAT";
    public const string COIN_REASON = "COIN";
    public const string VIP_REASON = "VIP";
    public const string SUGGEST_REGISTERED_GUEST_REASON = "REGISTERED_GUEST";
    public const string FORCE_REGISTERED_GUEST_REASON = "FORCE_REGISTERED_GUEST";

    /// <param name="wish">What the player was about to do: it is done once he has his account.</param>
    public void LaunchLiveRegister(string reason = GENERIC_REASON, Action? wish = null) => Launch(reason)?.Wish = wish;

    /// <summary>For whoever has an account already.</summary>
    /// <param name="name">Its name, if it is known.</param>
    public void LaunchLogin(string name = "")
    {
        if (Launch(GENERIC_REASON) is not { } view) return;
        view.ShowLogin(name);
        view.CanRegister = session.Player?.IamAnyKindGuest() != false;
    }

    /// <summary>What a button says that leads to <see cref="LaunchConfirmAccount"/>.</summary>
    public string ConfirmAccountText() =>
        session.Player?.IamAnyKindGuest() == true ? Trans.Login.REGISTER : Trans.Login.live_confirm_account_button;

    /// <summary>
    /// Asks a player whose account only this device opens for an address and a password, and first of all for a name.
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
        // At a table the others know him by his name, and a server that others can overhear gets no passwords.
        string problem = server.IamPlayingOnlineMatch() ? Trans.Login.after_the_match
            : server.IsPrivate ? "" : Trans.Login.no_safe_connection;
        if (problem.Length == 0) return panelLoader.Go(new PopUpPanelLoaderModel(panel));
        notifications.Toast(problem);
        return null;
    }
}
