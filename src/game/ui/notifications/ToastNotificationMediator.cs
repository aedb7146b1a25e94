/*
 * Connects core events to the toast view on registration. The first event carries a
 * NotificationPanelModel, the other two carry no data.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Ui;

public sealed class ToastNotificationMediator(ToastNotificationView view) : Mediator
{
    public override void OnRegister()
    {
        Listen<NotificationPanelModel>(CoreEvents.TOAST_NOTIFICATION_PANEL, view.Show);
        Listen(CoreEvents.TOAST_NOTIFICATION_PANEL_CLOSE, view.ForceClose);
        Listen(CoreEvents.PANEL_OPENED, view.MakeWay);
    }
}
