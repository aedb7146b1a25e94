using Zorvanta.Contract.Chat;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Chat;

/// <summary>How fast the player may write, whoever reads it.</summary>
public sealed class WritingPace(INotificationPanelLauncher notifications, TimeProvider time)
{
    readonly ChatPace pace = new(time, ChatPace.GameLines);

    /// <summary>Whether one more line is not too many; otherwise he is told.</summary>
    public bool TryTake()
    {
        if (pace.TryTake()) return true;
        notifications.Toast(Trans.Chat.too_fast);
        return false;
    }
}
