namespace Zorvanta.Game.Ui;

public enum NotificationType
{
    /// <summary>A question with two answers.</summary>
    Confirm,

    /// <summary>A message with one button.</summary>
    Prompt,

    /// <summary>Asks for a short text.</summary>
    Message,

    GoodNews,
}
