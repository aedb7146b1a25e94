using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Net;

/// <summary>
/// Tells the player that the server will close for maintenance. A player in the waiting room returns to the lobby.
/// </summary>
public sealed class ServerUnderMaintenanceResponseCommand(
    ISceneController sceneController, INotificationPanelLauncher notifications, MyTimer timer) : Command
{
    /// <summary>Time for a scene change to finish, in milliseconds.</summary>
    const int Delay = 1300;

    public override void Execute()
    {
        if (sceneController.IsCurrentScene(LobbyScenes.Limbo)) sceneController.Go(LobbyScenes.Home);
        timer.SetTimeout(() => Tell(
            notifications, isAtTable: sceneController.IsNeededAtTable || sceneController.IsCurrentScene(MatchScenes.Match)),
            Delay, persistent: true);
    }

    public static void Tell(INotificationPanelLauncher notifications, bool isAtTable) => notifications.Prompt(
        isAtTable ? Trans.Notifications.under_maintenance_at_table : Trans.Notifications.under_maintenance_message,
        title: Trans.Notifications.UNDER_MAINTENANCE);
}
