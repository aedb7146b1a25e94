/*
 * Stands in for the notification panels: it keeps toasts in a list and holds the latest question
 * until the test calls Accept or Cancel. Both go through Close, which does nothing when no
 * question is open. Kinds of panel that these tests don't expect throw, so an unexpected one is
 * noticed.
 */
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Match;

/// <summary>Records the notifications, and answers questions when the test does.</summary>
sealed class TestNotifications : INotificationPanelLauncher
{
    Action? accepted, cancelled;
    string about = "";

    public List<string> Toasts { get; } = [];
    public string? Question { get; private set; }

    public void Accept() => Close(accepted);

    public void Cancel() => Close(cancelled);

    public void Toast(string message) => Toasts.Add(message);

    public void Confirm(string message, Action accepted, Action? cancelled, string about) =>
        (Question, this.accepted, this.cancelled, this.about) = (message, accepted, cancelled, about);

    public void ConfirmLoss(string message, Action accepted, string about) => Confirm(message, accepted, cancelled: null, about);

    public void Withdraw(string about)
    {
        // Leaves a question about something else open. Once withdrawn, a question can't be
        // answered any more, because Close looks at Question first.
        if (about == this.about) Question = null;
    }

    public void ForceCloseToast() { }

    public void Prompt(string message, Action? accepted, string title) => (Question, this.accepted) = (message, accepted);

    public void GoodNews(string title, string message, Action? accepted) => throw new NotSupportedException(message);

    public void Confirm(string message, string acceptButtonText, string cancelButtonText, Action accepted) =>
        throw new NotSupportedException(message);

    public void Message(string title, Action<string> sent, Action? cancelled) => throw new NotSupportedException(title);

    void Close(Action? answer)
    {
        if (Question == null) return;
        // Cleared before the answer runs, so that a new question raised by the answer isn't wiped
        // out.
        Question = null;
        answer?.Invoke();
    }
}
