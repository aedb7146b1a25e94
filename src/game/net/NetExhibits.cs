using Zorvanta.Contract;
using Zorvanta.Engine;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Net;

static class NetExhibits
{
    /// <summary>Time for the scene to load, in milliseconds.</summary>
    const int SceneStart = 100;

    public static void AddTo(Gallery gallery)
    {
        AddReconnection("no server", DisconnectionTypes.CONNECTION_FAIL);
        AddReconnection("another server", DisconnectionTypes.CONNECTION_FAIL, isStranger: true);
        AddReconnection("lost match", DisconnectionTypes.GAME_ERROR);
        AddReconnection("elsewhere", DisconnectionTypes.USER_LOGIN);
        AddReconnection("away for long", DisconnectionTypes.APPLICATION_ON_BACKGROUND_TIMEOUT);
        gallery.Add("Maintenance", services => ServerUnderMaintenanceResponseCommand.Tell(
            services.Get<INotificationPanelLauncher>(), isAtTable: false));
        gallery.Add("Maintenance, at the table", services => ServerUnderMaintenanceResponseCommand.Tell(
            services.Get<INotificationPanelLauncher>(), isAtTable: true));

        void AddReconnection(string name, string reason, bool isStranger = false) => gallery.Add($"Reconnection, {name}", services =>
        {
            var stage = services.Get<Stage>();
            var server = services.Get<ISmartfoxServerMediator>();
            // With this reason the scene waits for the player. With the others it would reconnect and close at once.
            server.UpdateDisconnectReason(DisconnectionTypes.USER_LOGIN);
            stage.LoadScene(Reconnection.Scene);
            services.Get<MyTimer>().SetTimeout(() =>
            {
                server.UpdateDisconnectReason(reason);
                services.Get<KnownServers>().HasMetStranger = isStranger;
                stage.Scene!.GetInTree<ReconnectButtonView>().Single().Show();
            }, SceneStart, persistent: true);
        });
    }
}
