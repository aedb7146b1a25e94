using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Ui;

public sealed class NotificationPanelLauncher(Dispatcher dispatcher) : INotificationPanelLauncher
{
    public void Toast(string message) =>
        dispatcher.Dispatch(CoreEvents.TOAST_NOTIFICATION_PANEL, NotificationPanelModel.CreateToast(message));

    public void ForceCloseToast() => dispatcher.Dispatch(CoreEvents.TOAST_NOTIFICATION_PANEL_CLOSE);

    public void Prompt(string message, Action? accepted) => Show(NotificationPanelModel.CreatePrompt(message, accepted));

    public void GoodNews(string title, string message, Action? accepted) =>
        Show(NotificationPanelModel.CreateGoodNews(title, message, accepted));

    public void Confirm(string message, Action accepted, Action? cancelled, string about) =>
        Show(NotificationPanelModel.CreateConfirm(message, accepted, cancelled) with { About = about });

    public void ConfirmLoss(string message, Action accepted, string about) =>
        Show(NotificationPanelModel.CreateConfirm(message, accepted) with { IsRisky = true, About = about });

    public void Confirm(string message, string acceptButtonText, string cancelButtonText, Action accepted) =>
        Show(NotificationPanelModel.CreateConfirm(message, acceptButtonText, cancelButtonText, accepted));

    public void Message(string title, Action<string> sent, Action? cancelled) =>
        Show(NotificationPanelModel.CreateMessage(title, sent, cancelled));

    public void Withdraw(string about) => dispatcher.Dispatch(CoreEvents.NOTIFICATION_PANEL_WITHDRAW, about);

    void Show(NotificationPanelModel model) => dispatcher.Dispatch(CoreEvents.NOTIFICATION_PANEL, model);
}
