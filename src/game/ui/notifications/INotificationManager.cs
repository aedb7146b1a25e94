using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Ui;

/// <summary>Keeps the operator's messages until the player is in the lobby, which shows them.</summary>
public interface INotificationManager
{
    void PushModeratorNotification(string message);

    /// <summary>Sent when a message has arrived.</summary>
    Signal Pushed { get; }

    /// <summary>Removes all pending messages and returns them in the order of their arrival.</summary>
    IReadOnlyList<string> PopNotifications();
}
