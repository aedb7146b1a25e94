using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;

namespace Zorvanta.Game.Account;

/// <summary>The connection stands: logs in whoever plays here, or the one who played here last.</summary>
public sealed class OnConnectionCommand(
    Session session, PlayerLoginDtoRepository repository, Login login, ISmartfoxServerMediator sfsMediator,
    MyTimer timer) : Command
{
    public override void Execute() => timer.SetTimeout(Login, 0, persistent: true);

    void Login()
    {
        // What he wanted before the line broke, he asks for again.
        login.GoOnAfterLogin("");
        if (session.Player is { } player && !player.IamGuest())
            login.SubmitSessionTokenLogin(player.Username, player.SessionToken);
        else if (session.Player == null && repository.Find() is { } stored)
            login.SubmitSessionTokenLogin(stored.username, stored.sessionToken);
        else sfsMediator.SubmitGuestLogin();
    }
}
