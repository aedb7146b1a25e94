namespace Zorvanta.Game.Ui;

/// <summary>Tells the player something, or asks, whatever the screen shows.</summary>
public interface INotificationPanelLauncher
{
    /// <summary>A short text that goes by itself after a few seconds.</summary>
    void Toast(string message);

    void ForceCloseToast();

    /// <summary>A statement that the player accepts.</summary>
    void Prompt(string message, Action? accepted = null, string title = "");

    void GoodNews(string title, string message, Action? accepted = null);

    /// <summary>A question that the player answers with yes or no.</summary>
    /// <param name="about">A constant of <see cref="Question"/>, for a question that can become idle.</param>
    void Confirm(string message, Action accepted, Action? cancelled = null, string about = "");

    /// <summary>A question whose yes costs the player something.</summary>
    /// <inheritdoc cref="Confirm(string, Action, Action?, string)"/>
    void ConfirmLoss(string message, Action accepted, string about = "");

    void Confirm(string message, string acceptButtonText, string cancelButtonText, Action accepted);

    /// <summary>Asks the player for a short text.</summary>
    void Message(string title, Action<string> sent, Action? cancelled = null);

    /// <summary>What these questions are about is no more: they go unanswered, also those that wait for their turn.</summary>
    void Withdraw(string about);
}
