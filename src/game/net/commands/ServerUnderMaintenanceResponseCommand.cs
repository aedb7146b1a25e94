using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Net;

/// <summary>The server goes into maintenance: nobody waits for an opponent any more, and nothing covers a match.</summary>
public sealed class ServerUnderMaintenanceResponseCommand(
    ISceneController sceneController, INotificationPanelLauncher notifications, MaintenanceSign sign) : Command
{
    public override void Execute()
    {
        if (sceneController.IsExpected || sceneController.IsCurrentScene(MatchScenes.Match))
        {
            notifications.Toast(Trans.Notifications.under_maintenance_at_table);
            return;
        }
        if (sceneController.IsCurrentScene(LobbyScenes.Limbo)) sceneController.Go(LobbyScenes.Home);
        sign.Show();
    }
}
