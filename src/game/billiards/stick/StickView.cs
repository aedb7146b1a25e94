using SkiaSharp;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Chat;
using Zorvanta.Game.Equipment;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;

namespace Zorvanta.Game.Billiards;

/// <summary>The cue. Its object stands on the cue ball and is rotated to the aim; the cue's picture slides along it.</summary>
/// <param name="cue">The cue's picture, with the tip at the right.</param>
/// <param name="shadow">The cue's shadow on the cloth.</param>
/// <param name="table">The area where the player aims and shoots.</param>
public sealed class StickView(Sprite cue, DisplayObject shadow, TouchArea table) : View, IStick
{
    /// <summary>How far a full shot draws the cue back.</summary>
    const float MaxOffset = 100;

    const float TurnTime = 0.5f, FadeTime = 0.5f;

    /// <summary>The stroke: the cue goes to the ball, follows it for a moment and is taken away.</summary>
    const float StrokeTime = 0.08f, FollowThrough = 0.22f, LeaveTime = 0.22f;

    IStickState state = null!;
    bool isStriking;
    int deactivation;

    [Inject] public PoolBoardManager BoardManager { get; set; } = null!;
    [Inject] public PoolBoardTransformer BoardTransform { get; set; } = null!;
    [Inject] public TurnManager TurnManager { get; set; } = null!;
    [Inject] public PlatformInfo PlatformInfo { get; set; } = null!;
    [Inject] public ActiveDesigns Designs { get; set; } = null!;
    [Inject] public MyTimer Timer { get; set; } = null!;
    [Inject] public ChatDoor ChatDoor { get; set; } = null!;

    public required UiShotContainerView PowerBar { get; init; }
    public required SpinSelectorView SpinSelector { get; init; }

    public SKPoint Pointer => Stage.Input.Pointer;

    public bool IsPointerOverTable => Stage.Input.Hovered == table;

    public bool IsPowerBarPressed => PowerBar.IsWorking;

    /// <summary>Whether the player is choosing the spin or chatting. The cue keeps its aim meanwhile.</summary>
    bool IsResting => SpinSelector.IsOpen || ChatDoor.IsOpen;

    /// <summary>Whether the player at this computer can turn and draw the cue now.</summary>
    bool IsInHand => Object.IsActive && !isStriking && !IsResting && BoardManager.IsAiming;

    /// <summary>Where the tip lies before a shot, just short of the ball.</summary>
    static float RestX => TouchX - 3;

    static float TouchX => -TableMeasures.BallSize / 2;

    [PostConstruct]
    public void Init()
    {
        state = PlatformInfo.CueFollowsPointer ? new StickWpState(this) : new StickMobileState(this);
        table.Pressed = OnPressBoard;
        table.Cancelled = () =>
        {
            state.Reset();
            BoardManager.SetNextPower(0);
        };
        Listen(BoardManager.PowerChanged, UpdateStickOffset);
        Listen(BoardManager.CueBallLifted, Hide);
        Listen(BoardManager.CueBallPutDown, () =>
        {
            MoveToCue();
            Show();
        });
        cue.Atlas = TablePictures.Atlas;
        RenderDesign();
        Object.IsActive = false;
    }

    public void Show()
    {
        if (!BoardManager.IsShotComing) return;
        Timer.ClearTimeout(deactivation);
        isStriking = false;
        cue.Object.StopTween(TweenKind.Position);
        Object.IsActive = true;
        RenderDesign();
        UpdateStickOffset(0);
        Object.FadeTo(TurnManager.IsHumanTurn ? 1 : 0.5f, FadeTime);
    }

    public void Hide()
    {
        state.Reset();
        if (!Object.IsActive || isStriking) return;
        Object.StopTween(TweenKind.Alpha);
        Object.Alpha = 0;
        deactivation = Timer.Defer(() => Object.IsActive = false);
    }

    public void Strike(Action touched)
    {
        state.Reset();
        isStriking = true;
        float back = TouchX - cue.Object.X;
        cue.Object.MoveTo(TouchX, 0, StrokeTime, Ease.InCubic).Finished = () =>
        {
            touched();
            cue.Object.MoveTo(TouchX + back * FollowThrough, 0, StrokeTime, Ease.OutQuad);
            Object.FadeTo(0, LeaveTime, Ease.InCubic).Finished = () => Object.IsActive = isStriking = false;
        };
    }

    public void MoveToCue()
    {
        if (!BoardManager.IsShotComing) return;
        var place = BoardTransform.TransformToView(BoardManager.ShownCueBall);
        (Object.X, Object.Y) = ((float)place.x, (float)place.y);
    }

    public void Reset()
    {
        state.Reset();
        Object.StopTween(TweenKind.Value);
        RotateToAngle(0);
    }

    public void RotateToAngle(double degAngle)
    {
        Object.Rotation = (float)(degAngle % 360);
        // The cue is held higher at the grip, so its shadow lies a little below it there.
        shadow.Rotation = 1.3f * MathF.Cos(Object.Rotation * MathF.PI / 180);
        BoardManager.SetNextAim(Object.Rotation);
    }

    public void AnimateToAngle(double degrees)
    {
        Object.StopTween(TweenKind.Value);
        float from = GetShotDegAngle(), way = (float)Math.IEEERemainder(degrees - from, 360);
        Object.Animate(TurnTime, share => RotateToAngle(from + way * share), Ease.InOut);
    }

    /// <summary>Places the cue at the ball, or further back the stronger the shot.</summary>
    void UpdateStickOffset(double power) => cue.Object.X = RestX - (float)power * MaxOffset;

    public void DrawBack(float power)
    {
        const float time = 0.9f;
        cue.Object.MoveTo(RestX - power * MaxOffset, 0, time, Ease.InOut).Delay = TurnTime;
    }

    public float GetShotDegAngle() => Object.Rotation;

    public float CalculateShotDegAngle() => CalculateShotDegAngle(Pointer);

    /// <summary>The direction from the cue ball to a point of the screen.</summary>
    public float CalculateShotDegAngle(SKPoint to)
    {
        var way = to - Object.StagePosition;
        return MathF.Atan2(way.Y, way.X) * 180 / MathF.PI;
    }

    public void FixedUpdateMe()
    {
        if (!Object.IsActive || isStriking) return;
        if (!BoardManager.IsShotComing) Hide();
        else if (IsResting) state.Hold();
        else if (IsInHand) state.Update();
    }

    void OnPressBoard(bool pressed)
    {
        if (!pressed) state.OnReleaseBoard();
        else if (IsInHand) state.OnPressBoard();
        // A press on the table closes the chat and goes back to the shot.
        else if (ChatDoor.IsOpen && BoardManager.IsAiming) ChatDoor.Toggle();
    }

    void RenderDesign() =>
        cue.Name = TablePictures.CuePrefix + (TurnManager.GetTurnPlayer()?.SecondaryDesign ?? Designs.Cue.Name);
}
