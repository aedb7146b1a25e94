using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Net;

/// <summary>
/// The server will close for maintenance: a player in the waiting room goes home, and every player reads it.
/// </summary>
public sealed class ServerUnderMaintenanceResponseCommand(
    ISceneController sceneController, INotificationPanelLauncher notifications, MyTimer timer) : Command
{
    /// <summary>Milliseconds in which a change of scene comes to its end.</summary>
    const int Delay = 1300;

    public override void Execute()
    {
        if (sceneController.IsCurrentScene(LobbyScenes.Limbo)) sceneController.Go(LobbyScenes.Home);
        timer.SetTimeout(() => Tell(
            notifications, isAtTable: sceneController.IsExpected || sceneController.IsCurrentScene(MatchScenes.Match)),
            Delay, persistent: true);
    }

    public static void Tell(INotificationPanelLauncher notifications, bool isAtTable) => notifications.Prompt(
        isAtTable ? Trans.Notifications.under_maintenance_at_table : Trans.Notifications.under_maintenance_message,
        title: Trans.Notifications.UNDER_MAINTENANCE);
}
