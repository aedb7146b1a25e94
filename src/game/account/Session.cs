using Zorvanta.Contract.Account;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Account;

/// <summary>The session for those who begin and end it; everybody else asks <see cref="ISession"/>.</summary>
public sealed class Session(PlayerLoginDtoRepository repository, IEncripter encripter) : ISession
{
    public SessionPlayer? Player { get; private set; }

    public Signal<LoginResult> Began { get; } = new();
    public Signal<LoginResult> LoggedIn { get; } = new();
    public Signal Ended { get; } = new();
    public Signal LoggedOut { get; } = new();
    public Signal PlayerSaved { get; } = new();
    public Signal PlayerChanged { get; } = new();

    /// <summary>Somebody has logged out, and nobody with an account has come since.</summary>
    public bool HasLeft { get; private set; }

    public void SavePlayer(SessionPlayer player)
    {
        if (Player is { } before && !before.IamGuest() && before.UserId != player.UserId) Ended.Send();
        if (!player.IamGuest()) HasLeft = false;
        if (player != Player) player.Changed.Add(PlayerChanged.Send);
        Player = player;
        Persist();
        PlayerSaved.Send();
        PlayerChanged.Send();
    }

    /// <summary>The server has changed the token; an empty one changes nothing.</summary>
    public void SaveLastSessionToken(string token)
    {
        if (Player == null || token.Length == 0) return;
        Player.SessionToken = token;
        Persist();
    }

    /// <summary>The player's account has an address and a password now, or the answer says why not.</summary>
    public void Secure(SecuredAnswer answer)
    {
        if (Player == null || answer.HasErrors()) return;
        if (answer.EncodedSessionToken.Length > 0) Player.SessionToken = encripter.Decode(answer.EncodedSessionToken);
        Player.Email = answer.Email;
        SavePlayer(Player);
    }

    public void Logout()
    {
        repository.Remove();
        (Player, HasLeft) = (null, true);
        Ended.Send();
        LoggedOut.Send();
    }

    void Persist()
    {
        if (Player is not { } player || player.IamGuest()) return;
        var login = new PlayerLoginDto { username = player.Username, sessionToken = player.SessionToken };
        var guest = repository.FindGuest();
        bool isMine = guest != null && (guest.username == login.username || guest.sessionToken == login.sessionToken);
        repository.Persist(login);
        if (player.CanComeBack)
        {
            if (isMine) repository.RemoveGuest();
        }
        else if (guest == null || isMine)
        {
            repository.PersistGuestPlayer(login);
        }
    }
}
