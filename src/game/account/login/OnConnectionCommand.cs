using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;

namespace Zorvanta.Game.Account;

/// <summary>Logs in the current or the last player when the game has connected to the server.</summary>
public sealed class OnConnectionCommand(
    Session session, PlayerLoginDtoRepository repository, Login login, ISmartfoxServerMediator sfsMediator,
    MyTimer timer) : Command
{
    public override void Execute() => timer.SetTimeout(Login, 0, persistent: true);

    void Login()
    {
        // Forgets what the player wanted to do before the connection was lost. They can ask for it again.
        login.GoOnAfterLogin("");
        if (session.Player is { } player && !player.IamGuest())
            login.SubmitSessionTokenLogin(player.Username, player.SessionToken);
        else if (session.Player == null && repository.Find() is { } stored)
            login.SubmitSessionTokenLogin(stored.username, stored.sessionToken);
        else sfsMediator.SubmitGuestLogin();
    }
}
