/*
 * Moves the cue ball in hand, either by the player's drag or by the animation of AnimateToCue. A
 * press lifts the ball, FixedUpdateMe then writes each new place into the ball's own position, and
 * the release or the end of aiming puts it down. The animation sets CarriedCueBall instead. Init
 * has to run first, since it connects the touch area.
 */
using SkiaSharp;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Game.Match;
using Zorvanta.Game.Ui;
using Zorvanta.Physics;

namespace Zorvanta.Game.Billiards;

/// <summary>The cue ball in hand: a mark on the ball by which it is dragged to a free place.</summary>
/// <param name="breakArea">Where the ball may lie for the break.</param>
public sealed class BallOnHandView(DisplayObject breakArea) : View, IBallOnHand
{
    const float FadeTime = 0.5f, LeaveTime = 0.08f, AreaFadeTime = 0.2f, CarryTime = 0.5f;

    /// <summary>The longest distance that the ball is moved at once, in centimetres.</summary>
    const int MaxWay = 1000;

    /// <summary>
    /// Pointer minus mark at the moment of the press, in the parent's coordinates. Subtracting it
    /// while dragging keeps the mark from jumping to the pointer.
    /// </summary>
    SKPoint pressDistanceToBall;
    Tween? handBallAnimation;
    bool isDragging;

    [Inject] public PoolBoardManager BoardManager { get; set; } = null!;
    [Inject] public PoolBoardTransformer BoardTransform { get; set; } = null!;
    [Inject] public TurnManager TurnManager { get; set; } = null!;
    [Inject] public Lesson Lesson { get; set; } = null!;
    [Inject] public IFXManager FxManager { get; set; } = null!;

    [PostConstruct]
    public void Init()
    {
        breakArea.Alpha = 0;
        breakArea.IsActive = false;
        Object.Alpha = 0;
        Object.IsActive = false;
        Object.Get<TouchArea>()!.Pressed = OnPressUI;
    }

    public void Show()
    {
        var place = BoardTransform.TransformToView(BoardManager.ShownCueBall);
        (Object.X, Object.Y) = ((float)place.x, (float)place.y);
        Object.IsActive = true;
        if (TurnManager.IsHumanTurn) FxManager.Play(FXTable.Ball_In_Hand, 1, unique: true);
        Object.FadeTo(TurnManager.IsHumanTurn ? 0.7f : 0.5f, FadeTime);
    }

    public void Hide()
    {
        // Stopped before the carried ball is cleared, because a further Changed would set it
        // again.
        handBallAnimation?.Stop();
        BoardManager.CarriedCueBall = null;
        HideDragArea();
        if (Object.IsActive) Object.FadeTo(0, LeaveTime).Finished = () => Object.IsActive = false;
    }

    public void AnimateToCue(double x, double y)
    {
        var target = BoardTransform.TransformToView(new Vec2(x, y));
        // Show puts the mark on the cue ball, so the movement starts there.
        Show();
        BoardManager.LiftCueBall();
        handBallAnimation = Object.MoveTo((float)target.x, (float)target.y, CarryTime, Ease.InOut);
        handBallAnimation.Changed = () =>
            BoardManager.CarriedCueBall = BoardTransform.TransformToPhysic(new Vec2(Object.X, Object.Y));
        handBallAnimation.Finished = () => BoardManager.PutDownCueBall();
    }

    public void FixedUpdateMe()
    {
        if (!isDragging) return;
        // If aiming ends during a drag, the ball is put down here, as OnPressUI returns before
        // that step once IsAiming is false.
        if (!BoardManager.IsAiming)
        {
            isDragging = false;
            BoardManager.PutDownCueBall();
            return;
        }
        var cueBall = BoardManager.GetCueBall().Ball.pos;
        var wanted = Object.Parent!.ToStage.Invert().MapPoint(Stage.Input.Pointer) - pressDistanceToBall;
        var place = BoardManager.KeepInBounds(BoardTransform.TransformToPhysic(new Vec2(wanted.X, wanted.Y)));
        // When the wanted place is taken, the ball goes as far towards it as it can. KeepInBounds
        // may shift that result, so it is checked again below, and the ball stays where it was if
        // the check fails.
        if (!BoardManager.IsPositionAvailable(place)) place = BoardManager.KeepInBounds(Approach(cueBall, place));
        if (BoardManager.IsPositionAvailable(place)) place.Clone(cueBall);
        // The mark follows the ball and not the pointer, so it stops with the ball at an obstacle.
        var view = BoardTransform.TransformToView(cueBall);
        (Object.X, Object.Y) = ((float)view.x, (float)view.y);
    }

    void OnPressUI(bool pressed)
    {
        isDragging = pressed && BoardManager.IsAiming;
        if (!BoardManager.IsAiming) return;
        if (pressed)
        {
            pressDistanceToBall = Object.Parent!.ToStage.Invert().MapPoint(Stage.Input.Pointer) - new SKPoint(Object.X, Object.Y);
            if (BoardManager.IsBreakShot) ShowDragArea();
            Lesson.Learn(Lesson.BallInHand);
            BoardManager.LiftCueBall();
        }
        else
        {
            HideDragArea();
            BoardManager.PutDownCueBall();
        }
    }

    /// <summary>Returns the last free place on the way, checked centimetre by centimetre.</summary>
    Vec2 Approach(Vec2 from, Vec2 to)
    {
        var way = from.Distance(to);
        double length = way.Module();
        var place = from.Clone();
        // A length of zero would divide by zero below, and a very long way would take too many
        // checks; in both cases the ball stays.
        if (length is 0 or > MaxWay) return place;
        // Only whole steps are tried: a way of 3.5 is checked at 1, 2 and 3, so the result can lie
        // almost a centimetre short of the target.
        for (int step = 1; step <= length; step++)
        {
            var next = new Vec2(from.x + way.x / length * step, from.y + way.y / length * step);
            if (!BoardManager.IsPositionAvailable(next)) break;
            place = next;
        }
        return place;
    }

    void ShowDragArea()
    {
        breakArea.IsActive = true;
        breakArea.FadeTo(1, AreaFadeTime);
    }

    void HideDragArea()
    {
        // A fade-in that is still running would raise the alpha again.
        breakArea.StopTween(TweenKind.Alpha);
        breakArea.Alpha = 0;
        breakArea.IsActive = false;
    }
}
