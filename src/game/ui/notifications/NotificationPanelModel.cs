namespace Zorvanta.Game.Ui;

/// <summary>The texts of a notification, and the callbacks for the player's answer.</summary>
public sealed record NotificationPanelModel(NotificationType Type, string MainText)
{
    public string TitleText { get; init; } = "";

    /// <summary>Replace the captions of a question's buttons, when not empty.</summary>
    public string AcceptButtonText { get; init; } = "";
    public string CancelButtonText { get; init; } = "";

    /// <summary>Whether accepting costs the player something. The other button is highlighted then.</summary>
    public bool IsRisky { get; init; }

    /// <summary>A constant of <see cref="Question"/>, if the question can become irrelevant before it is answered.</summary>
    public string About { get; init; } = "";

    public Action? Accepted { get; init; }

    /// <summary>Receives the text that the player wrote.</summary>
    public Action<string>? Sent { get; init; }

    public Action? Cancelled { get; init; }

    public static NotificationPanelModel CreatePrompt(string mainText, Action? accepted = null) =>
        new(NotificationType.Prompt, mainText) { Accepted = accepted };

    public static NotificationPanelModel CreateConfirm(string mainText, Action accepted, Action? cancelled = null) =>
        new(NotificationType.Confirm, mainText) { Accepted = accepted, Cancelled = cancelled };

    public static NotificationPanelModel CreateConfirm(
        string mainText, string acceptButtonText, string cancelButtonText, Action accepted) =>
        new(NotificationType.Confirm, mainText)
        {
            AcceptButtonText = acceptButtonText,
            CancelButtonText = cancelButtonText,
            Accepted = accepted,
        };

    public static NotificationPanelModel CreateMessage(string title, Action<string> sent, Action? cancelled = null) =>
        new(NotificationType.Message, title) { Sent = sent, Cancelled = cancelled };

    public static NotificationPanelModel CreateGoodNews(string title, string mainText, Action? accepted = null) =>
        new(NotificationType.GoodNews, mainText) { TitleText = title, Accepted = accepted };
}
