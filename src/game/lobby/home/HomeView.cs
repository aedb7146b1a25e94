using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Match;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>
/// The lobby's buttons: for matches, and for all places that subsystems have added to the <see cref="HomeMenu"/>.
/// </summary>
public sealed class HomeView : View
{
    readonly List<(HomePlace Place, DisplayObject Button, DisplayObject News)> buttons = [];

    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public INotificationPanelLauncher Notifications { get; set; } = null!;
    [Inject] public OfflineMatchStarter OfflineMatches { get; set; } = null!;
    [Inject] public HomeMenu Menu { get; set; } = null!;
    [Inject] public ISession Session { get; set; } = null!;

    [PostConstruct]
    public void Init()
    {
        PanelLoader.SetBaseDisplayObject(Object);
        PanelLoader.SetCallback(() => Notifications.ConfirmLoss(Trans.HomeButtons.quitApp, Stage.Services.Machine.Quit));
        Listen(Menu.Changed, Refresh);
        Listen(Session.PlayerChanged, Refresh);
        Refresh();
    }

    /// <summary>Assigns a button to a place. It is hidden while the place isn't available to the player.</summary>
    public DisplayObject Offer(HomePlace place, DisplayObject button, float newsX, float newsY)
    {
        var number = Marks.Badge("");
        buttons.Add((place, button, number));
        return button.With(number.At(newsX, newsY));
    }

    void Refresh()
    {
        foreach (var (place, button, news) in buttons)
        {
            button.IsActive = Menu.Has(place);
            int count = Menu.NewsAt(place);
            news.IsActive = count > 0;
            news.SetBadge(count > 99 ? "99+" : $"{count}");
        }
    }

    public void Open(HomePlace place) => Menu.Open(place);

    public void Play() => Menu.Open(HomePlace.Play);

    public void PlayOffline() => OfflineMatches.Choose();
}
