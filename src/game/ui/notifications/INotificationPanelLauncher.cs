namespace Zorvanta.Game.Ui;

/// <summary>Shows messages and questions to the player, in any scene.</summary>
public interface INotificationPanelLauncher
{
    /// <summary>Shows a short text that disappears after a few seconds.</summary>
    void Toast(string message);

    void ForceCloseToast();

    /// <summary>Shows a message with one button to close it.</summary>
    void Prompt(string message, Action? accepted = null, string title = "");

    void GoodNews(string title, string message, Action? accepted = null);

    /// <summary>Asks a question that the player answers with yes or no.</summary>
    /// <param name="about">A constant of <see cref="Question"/>, for a question that can become irrelevant.</param>
    void Confirm(string message, Action accepted, Action? cancelled = null, string about = "");

    /// <summary>Asks a question that costs the player something if they answer yes.</summary>
    /// <inheritdoc cref="Confirm(string, Action, Action?, string)"/>
    void ConfirmLoss(string message, Action accepted, string about = "");

    void Confirm(string message, string acceptButtonText, string cancelButtonText, Action accepted);

    /// <summary>Asks the player for a short text.</summary>
    void Message(string title, Action<string> sent, Action? cancelled = null);

    /// <summary>Closes the questions about something that has ended, including those that haven't been shown yet.</summary>
    void Withdraw(string about);
}
