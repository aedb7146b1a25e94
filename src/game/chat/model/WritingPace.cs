using Zorvanta.Contract.Chat;
using Zorvanta.Game.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Chat;

/// <summary>Whether the player may write now, whoever reads it: not too fast, and not without a line to the server.</summary>
public sealed class WritingPace(ISmartfoxServerMediator server, INotificationPanelLauncher notifications, TimeProvider time)
{
    readonly ChatPace pace = new(time, ChatPace.GameLines);

    /// <summary>Whether one more line can leave; when it would be one too many, he is told.</summary>
    public bool TryTake()
    {
        if (!server.IsLoggedIn) return false;
        if (pace.TryTake()) return true;
        notifications.Toast(Trans.Chat.too_fast);
        return false;
    }
}
