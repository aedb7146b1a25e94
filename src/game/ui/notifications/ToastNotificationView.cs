using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Ui;

/// <summary>
/// A short text that slides in at the top of the screen, or at the scene's <see cref="ToastPlace"/>. It disappears after five
/// seconds, even if the scene changes meanwhile.
/// </summary>
public sealed class ToastNotificationView : View, IFrameUpdated
{
    const int PaddingX = 80, PaddingY = 14, TimeToHide = 5000;
    const float AnimationTime = 0.4f, WidestText = 800, LeastHeight = 42, DistanceFromEdge = 14;

    int timeoutId;
    float target;

    [Inject] public MyTimer Timer { get; set; } = null!;
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public NotificationPanelLauncher Notifications { get; set; } = null!;

    public required Label Message { get; init; }
    public required Frame Background { get; init; }

    float Edge => Stage.Screen.UnitHeight / 2;

    float HidePosition => Edge + Background.Height;

    float ShowPosition
    {
        get
        {
            var place = PanelLoader.IsBufferEmpty() ? Stage.Scene?.Get<ToastPlace>() : null;
            return (place?.Top ?? Edge - DistanceFromEdge) - Background.Height / 2;
        }
    }

    [PostConstruct]
    public void Init()
    {
        Listen(Notifications.Toasted, Show);
        Listen(Notifications.ToastClosed, ForceClose);
    }

    /// <summary>Shows a text for the full time. It replaces a text that is still visible.</summary>
    void Show(string text)
    {
        Message.MaxWidth = 0;
        Message.Text = text;
        if (Message.Width > WidestText) Message.MaxWidth = WidestText;
        Background.Width = Message.Width + PaddingX;
        Background.Height = Math.Max(LeastHeight, Message.Height + PaddingY);

        if (!Object.IsActive) (Object.Y, Object.IsActive) = (HidePosition, true);
        Slide(ShowPosition);
        Timer.ClearTimeout(timeoutId);
        timeoutId = Timer.SetTimeout(Hide, TimeToHide, persistent: true);
    }

    void IFrameUpdated.OnFrame(float seconds)
    {
        // The position changes when a panel opens or closes, and when the scene changes.
        if (timeoutId != 0 && target != ShowPosition) Slide(ShowPosition);
    }

    Tween Slide(float y)
    {
        target = y;
        return Object.MoveTo(0, y, AnimationTime, Ease.InCubic);
    }

    void ForceClose()
    {
        Object.StopTween(TweenKind.Position);
        Object.IsActive = false;
    }

    void Hide()
    {
        timeoutId = 0;
        if (Object.IsActive) Slide(HidePosition).Finished = ForceClose;
    }
}
