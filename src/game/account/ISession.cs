using Zorvanta.Game.Players;

namespace Zorvanta.Game.Account;

/// <summary>Who plays at this device.</summary>
public interface ISession
{
    /// <summary>None before the log-in.</summary>
    IPlayer? Player { get; }
}
