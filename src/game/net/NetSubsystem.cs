using Zorvanta.Contract;
using Zorvanta.Contract.Connection;
using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Net;

/// <summary>The connection to the game server, and what the game does when it opens, breaks or is slow.</summary>
public sealed class NetSubsystem : Subsystem
{
    public override void LoadLayouts(Stage stage) =>
        stage.Scenes[Reconnection.Scene] = ReconnectionLayout.Build;

    public override void AddLastingObjects(DisplayObject core) => core.Add(BadSignalLayout.Build());

    public override void LoadServices(Context context)
    {
        context.Injector.Share<KnownServers>();
        context.Injector.Share<IConnectionFactory, TcpConnectionFactory>();
        context.Injector.Share<SmartfoxServerConnector>();
        context.Injector.Share<ServerMessages>();
        context.Injector.Share<ISmartfoxServerMediator, SmartfoxServerMediator>();
        context.Injector.Share<ISystemStatus, SystemStatus>();
        context.Injector.Share<IServerDatetimeProvider, ServerDatetimeProvider>();
        context.Injector.Share<Reconnection>();
    }

    public override void LoadCommands(Context context)
    {
        var connector = context.Injector.Get<SmartfoxServerConnector>();
        context.Listen(connector.ConnectionFailed, context.Run<OnConnectionFailCommand>);
        context.Listen(connector.ConnectionLost, context.Run<OnConnectionLostCommand>);

        context.Messages.Bind<OnServerDatetimeResponseCommand>(ExtensionRequestTypes.SERVER_DATETIME_RESPONSE);
        context.Messages.Bind<ServerUnderMaintenanceResponseCommand>(ExtensionRequestTypes.IS_SERVER_UNDER_MAINTENANCE_RESPONSE);
        // The server sends the reason immediately before it disconnects a player.
        context.Messages.Bind(ExtensionRequestTypes.SERVER_DISCONNECT_USER_RESPONSE,
            (ISmartfoxServerMediator server, DisconnectionReasonResponse message) =>
            {
                server.UpdateDisconnectReason(message.Reason);
                if (message.Reason == DisconnectionTypes.SERVER_ERROR)
                    context.Injector.Get<INotificationPanelLauncher>().Toast(Trans.Login.error_unexpected);
            });
    }

    public override void Start(Injector services)
    {
        services.Get<FirstScene>().Add(
            Reconnection.Scene, () => "it opens when the connection to the server is lost. The gallery shows it.");
        NetExhibits.AddTo(services.Get<Gallery>());
        // Creates the service, which then watches the connection.
        services.Get<ISystemStatus>();
        var connector = services.Get<SmartfoxServerConnector>();
        services.Get<Stage>().TimersDue += _ => connector.ProcessEvents();
    }

    public override void End(Injector services) => services.Get<ISmartfoxServerMediator>().Destroy();
}
