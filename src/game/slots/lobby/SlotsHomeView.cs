using Zorvanta.Contract.Slots;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>The lobby of the slot venues.</summary>
public sealed class SlotsHomeView : View
{
    const int RefreshMillis = 6000;

    /// <summary>The delay between two cards that appear.</summary>
    const int AppearMillis = 90;

    [Inject] public SlotsManager SlotsManager { get; set; } = null!;
    [Inject] public SlotsHabits Habits { get; set; } = null!;
    [Inject] public ISceneController SceneController { get; set; } = null!;
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public MyTimer Timer { get; set; } = null!;

    public IReadOnlyList<SlotsVenueCardView> Cards { get; set; } = [];
    public SlotsFreeCoinsView FreeCoins { get; set; } = null!;

    [PostConstruct]
    public void Init()
    {
        PanelLoader.SetBaseDisplayObject(Object);
        PanelLoader.SetCallback(GoToGameHome);
        foreach (var (place, card) in Cards.Index())
        {
            card.Object.Alpha = 0;
            Timer.SetTimeout(() => Appear(card), place * AppearMillis);
        }
        Timer.SetInterval(AskAll, RefreshMillis);
    }

    public void GoToGameHome() => SceneController.Go(LobbyScenes.Home);

    public void OpenChests()
    {
        Habits.KnowsOfFreeCoins = true;
        PanelLoader.Go<SlotsChestsView>(new PopUpPanelLoaderModel(SlotsChestsView.RESOURCES_NAME)).Opened = AskAll;
    }

    void AskAll()
    {
        foreach (var card in Cards) Ask(card);
    }

    void Ask(SlotsVenueCardView card) => SlotsManager.GetVenueStatus(card.Theme.Name, status => Show(card, status));

    // The cards appear, and request their status, one after the other. All in one frame would make the animation stutter.
    void Appear(SlotsVenueCardView card)
    {
        card.Appear();
        Ask(card);
    }

    void Show(SlotsVenueCardView card, SlotsVenueStatusResponse? status)
    {
        if (status == null) return;
        card.Show(status);
        FreeCoins.Show(status);
        // Free coins should be taken before the player spends their own.
        if (!Habits.KnowsOfFreeCoins && FreeCoins.AreDue && PanelLoader.IsBufferEmpty()) OpenChests();
    }
}
