using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Ui;

/// <summary>Queues the notifications. The next one appears when the player has answered the current one.</summary>
public sealed class NotificationPanelLauncher : INotificationPanelLauncher
{
    readonly List<NotificationPanelModel> waiting = [];

    /// <summary>The notification that is on the screen or about to appear.</summary>
    public NotificationPanelModel? Current { get; private set; }

    /// <summary>Sent when <see cref="Current"/> has changed.</summary>
    public Signal Changed { get; } = new();

    /// <summary>Sent with the text of each toast.</summary>
    public Signal<string> Toasted { get; } = new();

    public Signal ToastClosed { get; } = new();

    public void Toast(string message) => Toasted.Send(message);

    public void ForceCloseToast() => ToastClosed.Send();

    public void Prompt(string message, Action? accepted = null, string title = "") =>
        Show(NotificationPanelModel.CreatePrompt(message, accepted) with { TitleText = title });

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

    /// <param name="text">What the player wrote, if they were asked for a text.</param>
    public void Accept(string text) => Close(answered =>
    {
        answered.Accepted?.Invoke();
        answered.Sent?.Invoke(text);
    });

    public void Cancel() => Close(answered => answered.Cancelled?.Invoke());

    public void Withdraw(string about) => Withdraw(question => question.About == about);

    /// <summary>
    /// Closes all questions, because they belong to what the player was doing. Messages without a question stay.
    /// </summary>
    public void WithdrawQuestions() =>
        Withdraw(notification => notification.Type is NotificationType.Confirm or NotificationType.Message);

    /// <summary>Closes everything, so that the next player at this computer doesn't see it.</summary>
    public void WithdrawAll()
    {
        Withdraw(_ => true);
        ForceCloseToast();
    }

    void Withdraw(Predicate<NotificationPanelModel> isIdle)
    {
        waiting.RemoveAll(isIdle);
        if (Current is { } shown && isIdle(shown)) Close(_ => { });
    }

    void Show(NotificationPanelModel next)
    {
        waiting.Add(next);
        ShowNext();
    }

    void Close(Action<NotificationPanelModel> answer)
    {
        if (Current is not { } answered) return;
        Current = null;
        Changed.Send();
        answer(answered);
        ShowNext();
    }

    void ShowNext()
    {
        if (Current != null || waiting is not [var next, ..]) return;
        waiting.RemoveAt(0);
        Current = next;
        Changed.Send();
    }
}
