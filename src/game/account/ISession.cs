using Zorvanta.Contract.Account;
using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Account;

/// <summary>Who plays at this device.</summary>
public interface ISession
{
    /// <summary>None before the log-in.</summary>
    SessionPlayer? Player { get; }

    /// <summary>Has logged in with an account.</summary>
    Signal<LoginResult> LoggedIn { get; }

    Signal LoggedOut { get; }

    /// <summary>The player is another one, or the server has sent him anew.</summary>
    Signal PlayerSaved { get; }

    /// <summary>Something about the player is new, be he another one or the same.</summary>
    Signal PlayerChanged { get; }

    /// <summary>Takes the player, and keeps the log-in on the device unless it is a guest's.</summary>
    void SavePlayer(SessionPlayer player);
}
