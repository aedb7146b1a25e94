using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>Opens the mini slots as a panel in the lobby or the waiting room, where nothing else plays music.</summary>
public sealed class MiniSlotsViewService(IPanelLoader panelLoader, IFXManager fxManager)
{
    public void OpenMiniSlots()
    {
        if (panelLoader.HasPanel(MiniSlots.RESOURCES_NAME)) return;
        panelLoader.Go(new AlphaPanelLoaderModel(MiniSlots.RESOURCES_NAME) { Closed = fxManager.StopMusic });
        fxManager.PlayMusic(EveningMusic.Name, EveningMusic.Compose, EveningMusic.Volume);
    }
}
