/*
 * Holds the pages of the prize table and switches between them: Open loads the pop-up and calls
 * Show, which fills the window, and the tabs then call ShowPage.
 */
using Zorvanta.Engine.Display;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>The table of a venue's prizes.</summary>
public sealed class SlotsPrizeTableView(DisplayObject window) : Component
{
    public const string RESOURCES_NAME = "Slots/Prize Table";

    /// <summary>
    /// Empty until Show runs, so an earlier ShowPage changes nothing.
    /// </summary>
    DisplayObject[] pages = [];

    public static void Open(IPanelLoader panelLoader, SlotsTheme theme) =>
        panelLoader.Go<SlotsPrizeTableView>(new PopUpPanelLoaderModel(RESOURCES_NAME)).Show(theme);

    public void ShowPage(int shown)
    {
        foreach (var (i, page) in pages.Index()) page.IsActive = i == shown;
    }

    void Show(SlotsTheme theme)
    {
        pages = SlotsPrizeTableLayout.BuildPages(theme);
        window.With(pages).With(SlotsPrizeTableLayout.BuildKeys(theme));
        ShowPage(0);
    }
}
