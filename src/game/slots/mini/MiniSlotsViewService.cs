using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>Opens the small machine over whatever the player is doing: in the lobby, or while he waits for an opponent.</summary>
public sealed class MiniSlotsViewService(IPanelLoader panelLoader)
{
    public void OpenMiniSlots()
    {
        if (!panelLoader.HasPanel(MiniSlots.RESOURCES_NAME)) panelLoader.Go(new AlphaPanelLoaderModel(MiniSlots.RESOURCES_NAME));
    }
}
