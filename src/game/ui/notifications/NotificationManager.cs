namespace Zorvanta.Game.Ui;

public sealed class NotificationManager : INotificationManager
{
    List<string> pending = [];

    public void PushModeratorNotification(string message) => pending.Add(message);

    public IReadOnlyList<string> PopNotifications()
    {
        var taken = pending;
        pending = [];
        return taken;
    }
}
