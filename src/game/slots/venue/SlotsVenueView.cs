using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>Handles the buttons of a slot venue, and tells the server when the player leaves.</summary>
public sealed class SlotsVenueView(SlotsTheme theme) : View
{
    /// <summary>The settings panel. The machine pauses while it is open.</summary>
    public const string SettingsPopUp = "Slots/Settings";

    [Inject] public SlotsConsoleStatus ConsoleStatus { get; set; } = null!;
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public ISceneController SceneController { get; set; } = null!;
    [Inject] public INotificationPanelLauncher Notifications { get; set; } = null!;
    [Inject] public ISmartfoxServerMediator Server { get; set; } = null!;

    public SlotsController Controller { get; set; } = null!;
    public SlotsLinesContainerView Lines { get; set; } = null!;

    [PostConstruct]
    public void Init()
    {
        PanelLoader.SetBaseDisplayObject(Object);
        PanelLoader.SetCallback(GoToSlotsHome);
        Listen(SceneController.Left, TellServer);
    }

    public void Spin() => Controller.Spin();

    public void ToggleAutoSpin()
    {
        ConsoleStatus.UpdateAutoSpin(!ConsoleStatus.AutoSpin);
        if (ConsoleStatus.AutoSpin) Spin();
    }

    public void ToggleFastSpin() => ConsoleStatus.ToggleFastSpin();

    /// <param name="by">The number of steps in the list of bets.</param>
    public void ChangeBet(int by)
    {
        if (!Controller.IsSpinning) ConsoleStatus.ChangeBet(by);
    }

    public void ChangeLines(int by) => ChooseLines(ConsoleStatus.Lines + by);

    public void ChooseLines(int lines)
    {
        if (!theme.ChoosesLines || Controller.IsSpinning) return;
        Controller.Idle();
        ConsoleStatus.UpdateLines(lines);
        Lines.ShowAniLinesFromFirstTo(ConsoleStatus.Lines);
    }

    public void ShowLine(int line)
    {
        if (!Controller.IsSpinning) Lines.ShowAniLines([line]);
    }

    public void OpenPrizeTable() => SlotsPrizeTableView.Open(PanelLoader, theme);

    public void OpenSettings() => PanelLoader.Go(new PopUpPanelLoaderModel(SettingsPopUp));

    public void GoToSlotsHome()
    {
        ConsoleStatus.UpdateAutoSpin(false);
        Notifications.Confirm(Trans.Slots.ask_return_to_home, () => SceneController.Go(SlotsScenes.Home));
    }

    /// <summary>
    /// Called however the player leaves. If the reels are still turning, the result that the server has booked counts.
    /// </summary>
    void TellServer()
    {
        Server.RequestExitSlotsVenue(new() { Venue = theme.Name });
        Server.RequestSyncSessionPlayer();
    }
}
