using SkiaSharp;

namespace Zorvanta.Game.Billiards;

/// <summary>
/// On a touch screen a drag turns the cue around the ball, slowly for fine aiming, and a tap points it at once. The power
/// bar shoots.
/// </summary>
public sealed class StickMobileState(StickView view) : IStickState
{
    /// <summary>A touch shorter than this is a tap, in seconds.</summary>
    const double TimeToTap = 0.2;

    const float MaxStep = 40;
    const int TurnDelay = 20;

    SKPoint lastTouch;
    double tapTime;
    bool pressed;

    public void Update()
    {
        if (!pressed) return;
        float step = Change(view.CalculateShotDegAngle(), view.CalculateShotDegAngle(lastTouch));
        lastTouch = view.Pointer;
        view.Timer.SetTimeout(() =>
        {
            if (pressed && !view.IsPowerBarPressed && step != 0) view.RotateToAngle(view.GetShotDegAngle() + Damp(step));
        }, TurnDelay);
    }

    public void OnPressBoard() => (pressed, tapTime, lastTouch) = (true, view.Stage.Time, view.Pointer);

    public void OnReleaseBoard()
    {
        if (pressed && view.Stage.Time - tapTime < TimeToTap && !view.IsPowerBarPressed)
            view.RotateToAngle(view.CalculateShotDegAngle());
        pressed = false;
    }

    public void Reset() => pressed = false;

    /// <summary>
    /// Returns the turn from one angle to another, in degrees; 0 when the touch jumped to the other side of the ball.
    /// </summary>
    public static float Change(float to, float from)
    {
        float plain = to - from, positiveTo = Positive(to), positiveFrom = Positive(from);
        if (Math.Abs(Quadrant(positiveTo) - Quadrant(positiveFrom)) == 2) return 0;
        float around = positiveTo - positiveFrom;
        return Math.Abs(plain) < Math.Abs(around) ? plain : around;
    }

    /// <summary>How far the cue turns when the touch turned by <paramref name="step"/>.</summary>
    public static float Damp(float step) => Math.Clamp(step, -MaxStep, MaxStep) * Math.Abs(step) switch
    {
        < 0.5f => 0.1f,
        < 1 => 0.15f,
        < 1.5f => 0.25f,
        < 2 => 0.4f,
        _ => 0.65f,
    };

    static float Positive(float angle) => angle < 0 ? angle + 360 : angle;

    static int Quadrant(float angle) => Math.Min(3, (int)(angle / 90));
}
