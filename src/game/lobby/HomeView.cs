using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Match;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

public sealed class HomeView : View
{
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public INotificationPanelLauncher Notifications { get; set; } = null!;
    [Inject] public OfflineMatchStarter OfflineMatches { get; set; } = null!;

    [PostConstruct]
    public void Init()
    {
        PanelLoader.SetBaseDisplayObject(Object);
        PanelLoader.SetCallback(() => Notifications.Confirm(Trans.HomeButtons.quitApp, Stage.Services.Machine.Quit));
    }

    public void PlayOffline() => OfflineMatches.Start();
}
