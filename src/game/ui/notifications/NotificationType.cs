namespace Zorvanta.Game.Ui;

public enum NotificationType
{
    /// <summary>A question with two answers.</summary>
    Confirm,

    /// <summary>A statement with one button.</summary>
    Prompt,

    /// <summary>Asks for a short text.</summary>
    Message,

    GoodNews,
}
