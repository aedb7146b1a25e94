using Zorvanta.Contract.Chat;
using Zorvanta.Game.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Chat;

/// <summary>Limits how fast the player can write, in all chats together. Without a connection they can't write at all.</summary>
public sealed class WritingPace(ISmartfoxServerMediator server, INotificationPanelLauncher notifications, TimeProvider time)
{
    readonly ChatPace pace = new(time, ChatPace.GameLines);

    /// <summary>Returns whether one more message may be sent now. If that would be too fast, a toast tells the player.</summary>
    public bool TryTake()
    {
        if (!server.IsLoggedIn) return false;
        if (pace.TryTake()) return true;
        notifications.Toast(Trans.Chat.too_fast);
        return false;
    }
}
