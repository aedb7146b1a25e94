using Zorvanta.Game.Players;

namespace Zorvanta.Game.Account;

/// <summary>Nobody has logged in.</summary>
public sealed class NoSession : ISession
{
    public IPlayer? Player => null;
}
