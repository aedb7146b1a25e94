using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Ui;

public sealed class NotificationPanelMediator(NotificationPanelView view) : Mediator
{
    public override void OnRegister()
    {
        Listen<NotificationPanelModel>(CoreEvents.NOTIFICATION_PANEL, view.Show);
        Listen<string>(CoreEvents.NOTIFICATION_PANEL_WITHDRAW, view.Withdraw);
    }
}
