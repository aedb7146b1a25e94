namespace Zorvanta.Game.Account;

/// <summary>Who plays at this device.</summary>
public interface ISession
{
    /// <summary>None before the log-in.</summary>
    SessionPlayer? Player { get; }

    /// <summary>Takes the player, and keeps the log-in on the device unless it is a guest's.</summary>
    void SavePlayer(SessionPlayer player);
}
