using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Ui;

/// <param name="pending">The messages that the player hasn't read yet. They remain when the player switches to another game kind.</param>
public sealed class NotificationManager(List<string> pending) : INotificationManager
{
    public Signal Pushed { get; } = new();

    public void PushModeratorNotification(string message)
    {
        pending.Add(message);
        Pushed.Send();
    }

    public IReadOnlyList<string> PopNotifications()
    {
        string[] taken = [.. pending];
        pending.Clear();
        return taken;
    }
}
