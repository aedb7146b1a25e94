using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Ui;

/// <summary>
/// A strip with a short text, that comes up at the foot of the screen or at the scene's <see cref="ToastPlace"/>, where nothing
/// is read, and goes by itself or when a panel opens.
/// </summary>
public sealed class ToastNotificationView : View
{
    const int PaddingX = 64, PaddingY = 14, TimeToHide = 5000;
    const float AnimationTime = 0.3f, Rise = 24, WidestText = 800, DistanceFromEdge = 2;

    /// <summary>Seconds in which what it says still belongs to the panel that opens.</summary>
    const float News = 0.5f;

    int timeoutId;
    double shownAt;

    [Inject] public MyTimer Timer { get; set; } = null!;
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public NotificationPanelLauncher Notifications { get; set; } = null!;

    public required Label Message { get; init; }
    public required Frame Background { get; init; }

    float Edge => -Stage.Screen.UnitHeight / 2;

    [PostConstruct]
    public void Init()
    {
        Listen(Notifications.Toasted, Show);
        Listen(Notifications.ToastClosed, ForceClose);
        Listen(PanelLoader.Opened, MakeWay);
    }

    /// <summary>Shows a text in place of the one in sight, and for its full time.</summary>
    void Show(string text)
    {
        Message.MaxWidth = 0;
        Message.Text = text;
        if (Message.Width > WidestText) Message.MaxWidth = WidestText;
        Background.Width = Message.Width + PaddingX;
        Background.Height = Math.Max(42, Message.Height + PaddingY);

        var place = PanelLoader.IsBufferEmpty() ? Stage.Scene?.GetInTree<ToastPlace>().FirstOrDefault() : null;
        float y = (place?.Bottom ?? Edge + DistanceFromEdge) + Background.Height / 2;
        if (!Object.IsActive) (Object.Y, Object.Alpha, Object.IsActive) = (y - Rise, 0, true);
        Object.MoveTo(0, y, AnimationTime, Ease.OutCubic);
        Object.FadeTo(1, AnimationTime);
        shownAt = Stage.Time;
        Timer.ClearTimeout(timeoutId);
        timeoutId = Timer.SetTimeout(Hide, TimeToHide, persistent: true);
    }

    void ForceClose()
    {
        Object.StopTween(TweenKind.Position);
        Object.StopTween(TweenKind.Alpha);
        Object.IsActive = false;
    }

    /// <summary>A panel has opened, and the player turns to it.</summary>
    void MakeWay()
    {
        if (Object.IsActive && Stage.Time - shownAt > News) Hide();
    }

    void Hide()
    {
        if (Object.IsActive) Object.FadeTo(0, AnimationTime).Finished = ForceClose;
    }
}
