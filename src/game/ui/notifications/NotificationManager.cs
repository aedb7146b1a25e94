using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Ui;

public sealed class NotificationManager : INotificationManager
{
    List<string> pending = [];

    public Signal Pushed { get; } = new();

    public void PushModeratorNotification(string message)
    {
        pending.Add(message);
        Pushed.Send();
    }

    public IReadOnlyList<string> PopNotifications()
    {
        var taken = pending;
        pending = [];
        return taken;
    }
}
