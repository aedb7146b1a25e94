using Zorvanta.Contract.Account;
using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Players;

/// <summary>The player at this computer, from log-in to log-out.</summary>
public interface ISession
{
    /// <summary>Null before the log-in.</summary>
    SessionPlayer? Player { get; }

    /// <summary>Sent after each log-in, including a guest's, with the server's answer.</summary>
    Signal<LoginResult> Began { get; }

    /// <summary>Sent after each log-in with an account.</summary>
    Signal<LoginResult> LoggedIn { get; }

    /// <summary>
    /// Sent when the session of a registered player ends: they have logged out, another player has logged in, or the server no
    /// longer knows the account. Listeners clear their data, so that the next player sees none of it.
    /// </summary>
    Signal Ended { get; }

    /// <summary>Sent when the player has logged out.</summary>
    Signal LoggedOut { get; }

    /// <summary>Sent when there is another player, or when the server has sent a new record of the same one.</summary>
    Signal PlayerSaved { get; }

    /// <summary>Sent when anything about the player changes, also when there is another player.</summary>
    Signal PlayerChanged { get; }

    /// <summary>Sets the player, and stores the log-in on this computer unless the player is a guest.</summary>
    void SavePlayer(SessionPlayer player);

    /// <summary>
    /// Logs out and deletes the stored log-in. If only this computer can log in to the account, a copy of the log-in remains.
    /// </summary>
    void Logout();
}
