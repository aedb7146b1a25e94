using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Ui;

/// <summary>What the server's moderators said while the player was busy; the home scene shows it.</summary>
public interface INotificationManager
{
    void PushModeratorNotification(string message);

    /// <summary>A message has come.</summary>
    Signal Pushed { get; }

    /// <summary>All pending messages, in the order of their arrival; they are pending no more.</summary>
    IReadOnlyList<string> PopNotifications();
}
