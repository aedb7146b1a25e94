using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Input;

namespace Zorvanta.Game.Ui;

/// <summary>Lets the Escape key close the open notification, or else go back like a back button.</summary>
public sealed class EscapeButton : View, IFrameUpdated
{
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public EscapeTakers Takers { get; set; } = null!;

    public required NotificationPanelView Notifications { get; init; }

    void IFrameUpdated.OnFrame(float seconds)
    {
        if (!Stage.Input.WentDown(Key.Escape)) return;
        if (Notifications.IsOpen) Notifications.Dismiss();
        else if (!Takers.Offer()) PanelLoader.Back();
    }
}
