using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>Opens the mini slots as a panel in the lobby or the waiting room.</summary>
public sealed class MiniSlotsViewService(IPanelLoader panelLoader)
{
    public void OpenMiniSlots()
    {
        if (!panelLoader.HasPanel(MiniSlots.RESOURCES_NAME)) panelLoader.Go(new AlphaPanelLoaderModel(MiniSlots.RESOURCES_NAME));
    }
}
