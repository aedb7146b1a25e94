using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

/// <summary>Shows the player how the match ended.</summary>
public sealed class OpenMatchSummaryCommand(
    IPanelLoader panelLoader, INotificationPanelLauncher notifications, SceneTransitionService curtain,
    ISceneController sceneController) : Command
{
    public override void Execute()
    {
        // The player is already on the way to another scene.
        if (!sceneController.IsCurrentScene(MatchScenes.Match)) return;
        // The curtain is still closed if the match was just being restored.
        curtain.OpenAnimation();
        // Toasts about the match no longer matter.
        notifications.ForceCloseToast();
        panelLoader.GoAndBlockMe<MatchSummaryView>(new BouncePanelLoaderModel(MatchSummaryView.RESOURCES_NAME))
            .SetUp((MatchFinishInfo)Data!);
    }
}
