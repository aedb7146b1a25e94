using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Input;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;

namespace Zorvanta.Game.Ui;

/// <summary>
/// Shows one notification over the blurred screen until the player answers it. It outlives the scenes, so that a message sent at
/// the end of a scene is still shown.
/// </summary>
public sealed class NotificationPanelView : View, IFrameUpdated, ISceneLoaded
{
    /// <summary>
    /// The seconds after the opening in which no key accepts, because the player may have pressed it for something else.
    /// </summary>
    const float SurpriseTime = 0.5f;

    const float ButtonX = 170, TextMargin = 190, LeastHeight = 250;

    bool isShown;
    float shownTime;

    [Inject] public NotificationPanelLauncher Notifications { get; set; } = null!;
    [Inject] public BlurManager Blur { get; set; } = null!;

    public required DisplayObject Card { get; init; }
    public required Frame CardFrame { get; init; }
    public required Frame Cloth { get; init; }
    public required Label Title { get; init; }
    public required Label MainText { get; init; }
    public required DisplayObject AcceptButton { get; init; }
    public required DisplayObject CancelButton { get; init; }
    public required DisplayObject Field { get; init; }
    public required TextInput Input { get; init; }
    public required DisplayObject GoodNews { get; init; }

    bool IsNoticed => isShown && shownTime > SurpriseTime;

    /// <summary>Whether a notification is on the screen or about to appear.</summary>
    public bool IsOpen => Notifications.Current != null;

    [PostConstruct]
    public void Init()
    {
        Listen(Notifications.Changed, Follow);
        Listen(Blur.Settled, Open);
    }

    public void OnAccept()
    {
        if (isShown) Notifications.Accept(Input.Text);
    }

    public void OnCancel()
    {
        if (isShown) Notifications.Cancel();
    }

    /// <summary>Closes the notification by the Escape key. This declines a question, and accepts a message.</summary>
    public void Dismiss()
    {
        if (CancelButton.IsActive) OnCancel();
        else if (IsNoticed) OnAccept();
    }

    void IFrameUpdated.OnFrame(float seconds)
    {
        shownTime += seconds;
        if (IsNoticed && Stage.Input.Take(Key.Enter)) AnswerBrightly();
    }

    void ISceneLoaded.OnSceneLoaded(string scene)
    {
        // The end of the old scene has switched off the blur, which the notification still needs.
        if (IsOpen) Blur.BlurOn();
    }

    void AnswerBrightly()
    {
        if (Notifications.Current?.IsRisky == true) OnCancel();
        else OnAccept();
    }

    /// <summary>Blurs the screen if there is a notification, which opens after that. Otherwise closes the panel.</summary>
    void Follow()
    {
        if (IsOpen)
        {
            Blur.BlurOn();
            return;
        }
        isShown = false;
        Object.FadeTo(0, Motion.Short).Finished = () => Object.IsActive = false;
        Blur.BlurOff();
    }

    void Open()
    {
        if (isShown || Notifications.Current is not { } next) return;
        isShown = true;
        shownTime = 0;
        bool asksText = next.Type == NotificationType.Message, isQuestion = asksText || next.Type == NotificationType.Confirm;
        bool isGoodNews = next.Type == NotificationType.GoodNews;
        Title.Text = asksText ? next.MainText : next.TitleText;
        Title.Color = isGoodNews ? Palette.BrassLight : Palette.Ivory;
        MainText.Text = asksText ? "" : next.MainText;
        Field.IsActive = asksText;
        GoodNews.IsActive = isGoodNews;
        CancelButton.IsActive = isQuestion;
        AcceptButton.X = isQuestion ? ButtonX : 0;
        AcceptButton.SetLook(next.IsRisky ? ButtonLook.Danger : ButtonLook.Primary);
        CancelButton.SetLook(next.IsRisky ? ButtonLook.Primary : ButtonLook.Secondary);
        AcceptButton.SetCaption(next.Type switch
        {
            _ when next.AcceptButtonText.Length > 0 => () => next.AcceptButtonText,
            NotificationType.Confirm => () => Trans.Buttons.YES,
            NotificationType.Message => () => Trans.Buttons.SEND,
            _ => () => Trans.Buttons.ACCEPT,
        });
        CancelButton.SetCaption(next switch
        {
            { CancelButtonText.Length: > 0 } => () => next.CancelButtonText,
            { Type: NotificationType.Message } => () => Trans.Buttons.CANCEL,
            _ => () => Trans.Buttons.NO,
        });
        Arrange(asksText);

        Object.IsActive = true;
        Object.Alpha = 0;
        Object.FadeTo(1, Motion.Short);
        Card.Scale = 0.9f;
        Card.ScaleTo(1, Motion.Short, Ease.OutBack);
        Input.Text = "";
        if (asksText) Input.Focus();
        else Stage.Input.GiveFocus(null);
    }

    /// <summary>Gives the card the height that its text needs.</summary>
    void Arrange(bool asksText)
    {
        float title = Title.Text.Length > 0 ? Title.Height + Measures.Near : 0;
        float body = asksText ? Measures.ButtonHeight + Measures.Gap : MainText.Height;
        float height = Math.Max(LeastHeight, title + body + TextMargin);
        CardFrame.Height = height;
        Cloth.Height = height - 2 * Surfaces.Rail;
        AcceptButton.Y = CancelButton.Y = Measures.Margin + Surfaces.Rail + Measures.ButtonHeight / 2 - height / 2;
        GoodNews.Y = height / 2;

        float middle = (AcceptButton.Y + Measures.ButtonHeight / 2 + height / 2 - Surfaces.Rail) / 2;
        Title.Object.Y = middle + (title + body) / 2 - Title.Height / 2;
        MainText.Object.Y = Field.Y = middle - title / 2;
    }
}
