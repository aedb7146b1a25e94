using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Account;

/// <summary>The session for those who begin and end it; everybody else asks <see cref="ISession"/>.</summary>
public sealed class Session(Dispatcher dispatcher, PlayerLoginDtoRepository repository) : ISession
{
    public SessionPlayer? Player { get; private set; }

    public void SavePlayer(SessionPlayer player)
    {
        Player = player;
        player.Changed += () => dispatcher.Dispatch(CoreEvents.SESSION_PLAYER_CHANGED, player);
        if (!player.IamGuest()) repository.Persist(new() { username = player.Username, sessionToken = player.SessionToken });
        dispatcher.Dispatch(CoreEvents.SESSION_PLAYER_SAVED, player);
    }

    /// <summary>Forgets the player, here and on the device.</summary>
    public void Logout()
    {
        repository.Remove();
        Player = null;
        dispatcher.Dispatch(CoreEvents.LOGOUT);
    }
}
