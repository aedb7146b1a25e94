using SkiaSharp;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Game.Match;
using Zorvanta.Game.Ui;
using Zorvanta.Physics;

namespace Zorvanta.Game.Billiards;

/// <summary>An enlarged cue ball with a knob, which the player drags to the place where the cue will strike.</summary>
/// <param name="button">The button from which the ball grows, and to which it shrinks back.</param>
/// <param name="background">Darkens the table while the selector is open. A press on it closes the selector.</param>
public sealed class SpinSelectorView(
    DisplayObject spin, DisplayObject spinBg, DisplayObject button, DisplayObject background) : View
{
    const float MoveTime = 0.3f;

    bool isSpinPressed;

    [Inject] public PoolBoardManager PoolManager { get; set; } = null!;
    [Inject] public TurnTimeManager TurnTimeManager { get; set; } = null!;
    [Inject] public Lesson Lesson { get; set; } = null!;
    [Inject] public EscapeTakers EscapeTakers { get; set; } = null!;

    public bool IsOpen { get; private set; }

    /// <summary>How far the knob can go from the middle.</summary>
    public float MaxDistance => spinBg.Widget!.Width / 2 - spin.Widget!.Width;

    SKPoint KnobPlace => new((float)PoolManager.NextSpin.x * MaxDistance, (float)PoolManager.NextSpin.y * MaxDistance);

    [PostConstruct]
    public void Init()
    {
        spinBg.Get<TouchArea>()!.Pressed = OnPressSpin;
        background.Get<TouchArea>()!.Pressed = _ => OnCloseSpinSelector();
        Object.IsActive = false;
        // The shot is played without the player then.
        Listen(TurnTimeManager.TimedOut, () => Close());
        EscapeTakers.Add(this, Close);
    }

    public void Show()
    {
        if (IsOpen) return;
        IsOpen = Object.IsActive = true;
        var knob = KnobPlace;
        var from = PlaceOfButton();
        float scale = button.Widget!.Width / spinBg.Widget!.Width;
        foreach (var part in (DisplayObject[])[spin, spinBg])
        {
            (part.X, part.Y, part.Scale, part.Alpha) = (from.X, from.Y, scale, 0);
            part.ScaleTo(1, MoveTime, Ease.OutCubic);
            part.FadeTo(1, MoveTime);
        }
        spinBg.MoveTo(0, 0, MoveTime, Ease.InOutCubic);
        spin.MoveTo(knob.X, knob.Y, MoveTime, Ease.InOutCubic);
        background.Alpha = 0;
        background.FadeTo(1, MoveTime);
        Lesson.Learn(Lesson.Spin);
    }

    public void Hide()
    {
        IsOpen = false;
        var to = PlaceOfButton();
        float scale = button.Widget!.Width / spinBg.Widget!.Width;
        foreach (var part in (DisplayObject[])[spin, spinBg])
        {
            part.MoveTo(to.X, to.Y, MoveTime, Ease.InOutCubic);
            part.ScaleTo(scale, MoveTime, Ease.InCubic);
            part.FadeTo(0, MoveTime);
        }
        background.FadeTo(0, MoveTime).Finished = () => Object.IsActive = IsOpen;
    }

    public void FixedUpdateMe()
    {
        if (!isSpinPressed || !IsOpen) return;
        var place = Object.ToStage.Invert().MapPoint(Stage.Input.Pointer);
        if (place.Length > MaxDistance)
            place = new SKPoint(place.X / place.Length * MaxDistance, place.Y / place.Length * MaxDistance);
        spin.StopTween(TweenKind.Position);
        (spin.X, spin.Y) = (place.X, place.Y);
        PoolManager.SetNextSpin(new Vec2(place.X / MaxDistance, place.Y / MaxDistance));
    }

    protected override void OnDestroyed()
    {
        EscapeTakers?.Remove(this);
        base.OnDestroyed();
    }

    /// <summary>Closes the selector, even while the knob is held.</summary>
    /// <returns>Whether it was open.</returns>
    bool Close()
    {
        isSpinPressed = false;
        if (!IsOpen) return false;
        Hide();
        return true;
    }

    SKPoint PlaceOfButton() => Object.ToStage.Invert().MapPoint(button.StagePosition);

    void OnCloseSpinSelector()
    {
        if (!isSpinPressed && IsOpen) Hide();
    }

    void OnPressSpin(bool pressed)
    {
        if (!pressed) FixedUpdateMe();
        isSpinPressed = pressed;
        if (!pressed) OnCloseSpinSelector();
    }
}
