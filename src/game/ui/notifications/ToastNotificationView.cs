using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Ui;

/// <summary>A strip with a short text, that slides in at the foot of the screen, where
/// hardly anything is read, and goes by itself.</summary>
public sealed class ToastNotificationView : View
{
    const int PaddingX = 64, PaddingY = 28, TimeToHide = 5000;
    const float AnimationTime = 0.4f, WidestText = 800, DistanceFromEdge = 10;

    int timeoutId;

    [Inject] public MyTimer Timer { get; set; } = null!;

    public required Label Message { get; init; }
    public required Frame Background { get; init; }

    float Edge => -Stage.Screen.UnitHeight / 2;

    /// <summary>Shows a text in place of the one in sight, and for its full time.</summary>
    public void Show(NotificationPanelModel model)
    {
        Message.MaxWidth = 0;
        Message.Text = model.MainText;
        if (Message.Width > WidestText) Message.MaxWidth = WidestText;
        Background.Width = Message.Width + PaddingX;
        Background.Height = Math.Max(52, Message.Height + PaddingY);

        if (!Object.IsActive) Object.Y = Edge - Background.Height;
        Object.IsActive = true;
        float bottom = Stage.Scene?.GetInTree<ToastPlace>().FirstOrDefault()?.Bottom ?? Edge + DistanceFromEdge;
        Object.MoveTo(0, bottom + Background.Height / 2, AnimationTime, Ease.OutCubic);
        Timer.ClearTimeout(timeoutId);
        timeoutId = Timer.SetTimeout(Hide, TimeToHide, persistent: true);
    }

    public void ForceClose()
    {
        Object.StopTween(TweenKind.Position);
        Object.IsActive = false;
    }

    void Hide()
    {
        if (Object.IsActive) Object.MoveTo(0, Edge - Background.Height, AnimationTime, Ease.InCubic).Finished = ForceClose;
    }
}
