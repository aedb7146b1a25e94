using Zorvanta.Contract.Account;
using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Players;

/// <summary>Who plays at this device.</summary>
public interface ISession
{
    /// <summary>None before the log-in.</summary>
    SessionPlayer? Player { get; }

    /// <summary>Somebody else plays from now on, be it a guest; with all that the server told of him.</summary>
    Signal<LoginResult> Began { get; }

    /// <summary>Has logged in with an account.</summary>
    Signal<LoginResult> LoggedIn { get; }

    /// <summary>
    /// Whoever had an account here has gone, whether he logged out, another one has logged in or the server knows him no more:
    /// nothing of his is shown to the next one.
    /// </summary>
    Signal Ended { get; }

    /// <summary>He has gone by his own wish.</summary>
    Signal LoggedOut { get; }

    /// <summary>The player is another one, or the server has sent him anew.</summary>
    Signal PlayerSaved { get; }

    /// <summary>Something about the player is new, be he another one or the same.</summary>
    Signal PlayerChanged { get; }

    /// <summary>Takes the player, and keeps the log-in on the device unless it is a guest's.</summary>
    void SavePlayer(SessionPlayer player);

    /// <summary>Forgets the player, here and on the device. An account that only this device can open stays with it.</summary>
    void Logout();
}
