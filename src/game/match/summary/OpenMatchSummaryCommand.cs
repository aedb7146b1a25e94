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
        // He is on his way to another scene.
        if (!sceneController.IsCurrentScene(MatchScenes.Match)) return;
        // Whoever was just coming back to the match sees how it ended, too.
        curtain.OpenAnimation();
        // What was told about the match is over with it.
        notifications.ForceCloseToast();
        panelLoader.GoAndBlockMe<MatchSummaryView>(new BouncePanelLoaderModel(MatchSummaryView.RESOURCES_NAME))
            .SetUp((MatchFinishInfo)Data!);
    }
}
