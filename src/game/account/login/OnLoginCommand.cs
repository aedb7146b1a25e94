using Zorvanta.Contract;
using Zorvanta.Contract.Account;
using Zorvanta.Contract.Players;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Net;
using Zorvanta.Game.Ui;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Account;

/// <summary>Handles the server's answer to a log-in: begins the session, and opens the next scene.</summary>
public sealed class OnLoginCommand(
    Login login, LoginParts parts, LoginTrouble trouble, SessionStart sessions, WayOn way, ISmartfoxServerMediator server,
    ILoaderPanelLauncher loader) : Command
{
    public override void Execute()
    {
        loader.Hide();
        bool isRenewal = login.Finish();
        string wished = login.TakeNextScene();
        var result = parts.Read<LoginResult>(((SfsObject)Data!).TryGet<string>(LoginResult.Key, out string? text) ? text : null);
        if (trouble.EndsLogin(result)) return;
        var record = parts.Read<PlayerDto>(result.PlayerData);
        if (record.username.Length == 0)
        {
            // No player is logged in. The only way to continue is a new connection.
            server.Disconnect(DisconnectionTypes.CONNECTION_FAIL);
            return;
        }
        server.ResetDisconnectReason();
        sessions.Begin(record, result);
        if (result.Errors.Count > 0) trouble.Explain(result);
        way.GoOn(result, wished, isRenewal);
    }
}
