namespace Zorvanta.Game.Account;

/// <summary>Who plays at this device.</summary>
public interface ISession
{
    /// <summary>None before the log-in.</summary>
    SessionPlayer? Player { get; }
}
