namespace Zorvanta.Game.Ui;

/// <summary>Tells the player something, or asks, whatever the screen shows.</summary>
public interface INotificationPanelLauncher
{
    /// <summary>A short text that goes by itself after a few seconds.</summary>
    void Toast(string message);

    void ForceCloseToast();

    /// <summary>A statement that the player accepts.</summary>
    void Prompt(string message, Action? accepted = null);

    void GoodNews(string title, string message, Action? accepted = null);

    /// <summary>A question that the player answers with yes or no.</summary>
    void Confirm(string message, Action accepted, Action? cancelled = null);

    /// <summary>A question whose yes costs the player something.</summary>
    void ConfirmLoss(string message, Action accepted);

    void Confirm(string message, string acceptButtonText, string cancelButtonText, Action accepted);

    /// <summary>Asks the player for a short text.</summary>
    void Message(string title, Action<string> sent, Action? cancelled = null);

    /// <summary>Closes the notification in sight as if the player had cancelled it.</summary>
    void ForceCancelConfirm();
}
