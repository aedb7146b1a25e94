using SkiaSharp;
using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Profiles;
using Zorvanta.Game.Social;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Chat;

/// <summary>
/// The chat panel, which slides in from the left edge over any scene. While it is closed, its tab stays visible. The tab opens
/// the panel by a click or a drag, and shows the number of unread messages.
/// </summary>
public sealed class ChatWidgetView : View, IFrameUpdated
{
    public const float Width = 400, Height = 736;
    public const float ClothWidth = Width - Surfaces.Rail, ClothHeight = Height - 2 * Surfaces.Rail;

    /// <summary>A shorter drag counts as a click if it ends over the tab.</summary>
    const float LeastDrag = 50;

    const float SlideTime = 0.25f, LeastTime = 0.08f, ClosedAlpha = 0.75f, DarkenedAlpha = 0.2f;

    readonly DisplayObject slider = new("Slider") { X = -Width };
    readonly DisplayObject body = new("Body") { X = Width / 2, IsActive = false };
    bool isStale = true, isDragged;
    long dragged = -1;

    [Inject] public ChatContainer Chats { get; set; } = null!;
    [Inject] public ChatDoor Door { get; set; } = null!;
    [Inject] public MatchTalk MatchTalk { get; set; } = null!;
    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public SmartfoxServerConnector Connector { get; set; } = null!;
    [Inject] public RelationshipManager Relationships { get; set; } = null!;
    [Inject] public MatchManager MatchManager { get; set; } = null!;
    [Inject] public ISceneController SceneController { get; set; } = null!;
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public EscapeTakers EscapeTakers { get; set; } = null!;

    public required ChatTagView Tag { get; init; }
    public required ChatZoneView Zone { get; init; }

    public bool IsOpen
    {
        get => Door.IsOpen;
        private set => Door.IsOpen = value;
    }

    /// <summary>Whether the panel with the actions for a player is open, which lies above the chat.</summary>
    bool IsPlayerPressed => PanelLoader.HasPanel(UserButtonsView.RESOURCES_NAME);

    public static DisplayObject Build()
    {
        ChatWidgetView view = null!;
        var tag = ChatTagView.Build(() => view.OnTagPressed(), () => view.StartDrag(), by => view.Drag(by), () => view.EndDrag());
        var zone = new DisplayObject("Zone") { Components = { new ChatZoneView(() => view.Hide()) } };
        view = new() { Tag = tag.Get<ChatTagView>()!, Zone = zone.Get<ChatZoneView>()! };
        view.body.With(
            new DisplayObject("Rail")
            {
                // Its left end is off the screen.
                X = -Surfaces.Rail,
                Components = { Surfaces.Wood(Width + 2 * Surfaces.Rail, Height), new TouchArea() },
            },
            new DisplayObject("Cloth")
            {
                X = -Surfaces.Rail / 2,
                Components =
                {
                    new Frame(ClothWidth, ClothHeight, Measures.Round)
                    {
                        Color = Palette.Slate, BottomColor = Palette.Deep, BorderColor = new SKColor(0x70000000), BorderWidth = 2,
                    },
                },
            },
            zone.At(-Surfaces.Rail / 2, 0));
        return new DisplayObject("Chat")
        {
            IsActive = false,
            Depth = Depths.Chat,
            Components = { new Panel(), new MyAnchors { LeftAnchor = 0 }, view },
            Children = { view.slider.With(tag.At(Width + ChatTagView.Width / 2 - 4, ChatTagView.Y), view.body) },
        };
    }

    [PostConstruct]
    public void Init()
    {
        EscapeTakers.Add(this, () => !IsPlayerPressed && StepAside());
        Listen(Door.Activated, Activate);
        Listen(Door.Toggled, ShowOrHide);
        Listen(Door.PrivateChatStarted, StartPrivateChat);
        Listen(Connector.ConnectionLost, Deactivate);
        Listen(Session.Ended, Deactivate);
        Listen(Session.Ended, Zone.Clear);
        // The open chat would cover half of the table or of the panel.
        Listen(MatchManager.Joined, () => StepAside());
        Listen(PanelLoader.Opened, () =>
        {
            if (!IsPlayerPressed) StepAside();
        });
        foreach (var change in (ISignal[])
        [
            Chats.Changed, MatchTalk.FriendsChanged, Session.PlayerSaved, Relationships.Changed, SceneController.Left,
            MatchManager.OpponentLeft,
        ])
        {
            Listen(change, () => isStale = true);
        }
    }

    protected override void OnDestroyed()
    {
        EscapeTakers.Remove(this);
        base.OnDestroyed();
    }

    /// <summary>Shows the tab.</summary>
    public void Activate()
    {
        if (Object.IsActive) return;
        Object.IsActive = isStale = true;
        Object.Alpha = 0;
        Object.FadeTo(1, Motion.Long);
    }

    public void ShowOrHide()
    {
        Activate();
        if (IsOpen)
        {
            Hide();
            return;
        }
        Zone.TurnToNews();
        Show();
    }

    public void Show()
    {
        IsOpen = body.IsActive = true;
        Zone.Refresh();
        Zone.TakeKeyboard();
        Slide(0);
    }

    public void Hide()
    {
        IsOpen = false;
        if (Stage.Input.Focus is Component focus && focus.Object.Ancestors().Contains(Object)) Stage.Input.GiveFocus(null);
        Slide(-Width).Finished = () => body.IsActive = false;
    }

    void IFrameUpdated.OnFrame(float seconds)
    {
        // A panel darkens the scene, and the tab with it.
        Tag.Object.Alpha = body.IsActive ? 1 : PanelLoader.IsBufferEmpty() ? ClosedAlpha : DarkenedAlpha;
        // The tab lies just below the top window, which covers a part of it on a narrow screen. The rest can still be clicked.
        if (body.IsActive) Object.Depth = Depths.Chat;
        else if (!IsPlayerPressed) Object.Depth = PanelLoader.TopWindow?.Depth - 1 ?? Depths.Chat;
        if (!isStale) return;
        isStale = false;
        if (IsOpen) Zone.Refresh();
        Tag.RefreshTag();
    }

    void Deactivate()
    {
        StepAside();
        Object.IsActive = false;
    }

    /// <returns>Whether the chat was open.</returns>
    bool StepAside()
    {
        if (!IsOpen) return false;
        Hide();
        return true;
    }

    void StartPrivateChat(Conversation chat)
    {
        Activate();
        Zone.ShowConversation(chat);
        if (!IsOpen) Show();
    }

    /// <summary>Handles a click on the tab, but not the one reported at the end of a drag.</summary>
    void OnTagPressed()
    {
        if (dragged != Stage.Frame) ShowOrHide();
    }

    void StartDrag()
    {
        slider.StopTween(TweenKind.Position);
        isDragged = body.IsActive = true;
        if (!IsOpen) Zone.TurnToNews();
    }

    void Drag(SKPoint by) => slider.X = Math.Clamp(slider.X + by.X, -Width, 0);

    void EndDrag()
    {
        if (!isDragged) return;
        isDragged = false;
        float way = IsOpen ? -slider.X : slider.X + Width;
        // The session or the connection may have ended during the drag.
        if (way > LeastDrag && Object.IsActive)
        {
            dragged = Stage.Frame;
            ShowOrHide();
        }
        else if (IsOpen)
        {
            Slide(0);
        }
        else
        {
            Hide();
        }
    }

    Tween Slide(float x) =>
        slider.MoveTo(x, 0, Math.Max(LeastTime, SlideTime * Math.Abs(x - slider.X) / Width), Ease.OutCubic);
}
