using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

/// <summary>Shows the player how the match ended.</summary>
public sealed class OpenMatchSummaryCommand(IPanelLoader panelLoader, INotificationPanelLauncher notifications) : Command
{
    public override void Execute()
    {
        // What was told about the match is over with it.
        notifications.ForceCloseToast();
        panelLoader.GoAndBlockMe<MatchSummaryView>(new BouncePanelLoaderModel(MatchSummaryView.RESOURCES_NAME))
            .SetUp((MatchFinishInfo)Data!);
    }
}
