using System.Text.Json;
using Zorvanta.Contract;
using Zorvanta.Contract.Account;
using Zorvanta.Contract.Players;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Account;

/// <summary>The server has answered the log-in: the session begins, and the player goes on to where he belongs.</summary>
public sealed class OnLoginCommand(
    Session session, ISerializer serializer, ISmartfoxServerMediator sfsMediator, ISceneController sceneController,
    ILoaderPanelLauncher loader, IZoneConfiguration zone, MyTimer timer, Log log) : Command
{
    public override void Execute()
    {
        loader.Hide();
        LoginResult result;
        PlayerDto player;
        try
        {
            result = serializer.Deserialize<LoginResult>(((SfsObject)Data!).Get<string>(LoginResult.Key));
            player = serializer.Deserialize<PlayerDto>(result.PlayerData);
        }
        catch (Exception error) when (error is SfsException or JsonException)
        {
            log.Warning($"The server's answer to the log-in can't be read: {error.Message}");
            sfsMediator.Disconnect(DisconnectionTypes.CONNECTION_FAIL);
            return;
        }
        sfsMediator.ResetDisconnectReason();
        session.SavePlayer(new SessionPlayer(player, zone.AppZone, result.SessionToken));
        if (result.Errors.Contains(LoginCode.LOGIN_ERROR_MIN_CLIENT_VERSION))
        {
            sfsMediator.Destroy();
            sceneController.GoToUpgradeApplication();
            return;
        }
        if (result.Errors.Count > 0) Dispatcher.Dispatch(CoreEvents.ON_LOGIN_ERROR, result);
        if (!result.IsGuest) Dispatcher.Dispatch(CoreEvents.ON_SESSION_LOGIN_COMPLETE);
        timer.SetTimeout(() =>
        {
            if (result.IsPlayingMatch) sfsMediator.RequestEnterMatch();
            else sceneController.GoToHome();
        }, 0, persistent: true);
    }
}
