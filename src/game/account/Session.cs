using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Account;

/// <summary>The session for those who begin and end it; everybody else asks <see cref="ISession"/>.</summary>
public sealed class Session(Dispatcher dispatcher, PlayerLoginDtoRepository repository) : ISession
{
    public SessionPlayer? Player { get; private set; }

    public void SavePlayer(SessionPlayer player)
    {
        if (player != Player) player.Changed += () => dispatcher.Dispatch(CoreEvents.SESSION_PLAYER_CHANGED, player);
        Player = player;
        Persist();
        dispatcher.Dispatch(CoreEvents.SESSION_PLAYER_SAVED, player);
    }

    /// <summary>The server has changed the token; an empty one changes nothing.</summary>
    public void SaveLastSessionToken(string token)
    {
        if (Player == null || token.Length == 0) return;
        Player.SessionToken = token;
        Persist();
    }

    /// <summary>Forgets the player, here and on the device. An account that only this device can open stays with it.</summary>
    public void Logout()
    {
        repository.Remove();
        Player = null;
        dispatcher.Dispatch(CoreEvents.LOGOUT);
    }

    void Persist()
    {
        if (Player is not { } player || player.IamGuest()) return;
        var login = new PlayerLoginDto { username = player.Username, sessionToken = player.SessionToken };
        var guest = repository.FindGuest();
        bool isMine = guest != null && (guest.username == login.username || guest.sessionToken == login.sessionToken);
        repository.Persist(login);
        if (player.HasAnyCredentialsValidated())
        {
            if (isMine) repository.RemoveGuest();
        }
        else if (guest == null || isMine)
        {
            repository.PersistGuestPlayer(login);
        }
    }
}
