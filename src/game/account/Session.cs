using Zorvanta.Contract.Account;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Account;

/// <summary>The session for classes that begin and end it. All others use <see cref="ISession"/>.</summary>
public sealed class Session(PlayerLoginDtoRepository repository, IEncripter encripter) : ISession
{
    public SessionPlayer? Player { get; private set; }

    public Signal<LoginResult> Began { get; } = new();
    public Signal<LoginResult> LoggedIn { get; } = new();
    public Signal Ended { get; } = new();
    public Signal LoggedOut { get; } = new();
    public Signal PlayerSaved { get; } = new();
    public Signal PlayerChanged { get; } = new();

    /// <summary>Whether a player has logged out and none with an account has logged in since.</summary>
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

    /// <summary>Saves a new token from the server. An empty one is ignored.</summary>
    public void SaveLastSessionToken(string token)
    {
        if (Player == null || token.Length == 0) return;
        Player.SessionToken = token;
        Persist();
    }

    /// <summary>
    /// Updates the player after their account has got an e-mail address and a password. An answer with errors is ignored.
    /// </summary>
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
