using SkiaSharp;
using Zorvanta.Engine;

namespace Zorvanta.Game.Billiards;

/// <summary>
/// The cue points to the mouse. Pressing keeps the aim, pulling back sets the power, and releasing plays the shot.
/// </summary>
public sealed class StickWpState(StickView view) : IStickState
{
    /// <summary>How far the mouse is pulled back for full power, in UI units. Less if the screen ends before that.</summary>
    public const float MAX_MOUSE_DISTANCE = 300;

    const double LeastPower = 0.05;

    /// <summary>
    /// The shortest pull for full power, even at the edge of the screen. With less the power would be hard to control.
    /// </summary>
    const float LeastPull = 80;

    /// <summary>
    /// When the window changes its size, the mouse seems to move, sometimes a little later. For this many steps afterwards its
    /// movement doesn't turn the cue.
    /// </summary>
    const int StepsToSettle = 15;

    /// <summary>After the player has chosen the spin, the cue keeps its aim until the mouse has moved this far.</summary>
    const float HeldWay = 40;

    readonly AimMemory memory = new();
    SKPoint pressPos;
    SKPoint? heldAt;
    SKPoint? aimedAt;
    ScreenSize screen;
    float fullPull;
    int settling;
    bool pressed;

    SKPoint Aim
    {
        get
        {
            var (sin, cos) = MathF.SinCos(view.GetShotDegAngle() * MathF.PI / 180);
            return new SKPoint(cos, sin);
        }
    }

    public void Update()
    {
        if (pressed)
        {
            var (aim, pull) = (Aim, pressPos - view.Pointer);
            view.BoardManager.SetNextPower(Math.Clamp((aim.X * pull.X + aim.Y * pull.Y) / fullPull, 0, 1));
        }
        else if (view.IsPointerOverTable)
        {
            FollowPointer();
        }
        else if (memory.Recall() is { } angle)
        {
            view.RotateToAngle(angle);
        }
    }

    public void Hold() => heldAt = view.Pointer;

    public void OnPressBoard()
    {
        pressPos = view.Pointer;
        fullPull = Math.Clamp(GetRoomToPull(), LeastPull, MAX_MOUSE_DISTANCE);
        pressed = true;
    }

    public void OnReleaseBoard()
    {
        if (!pressed) return;
        pressed = false;
        view.BoardManager.Shoot(LeastPower);
    }

    public void Reset()
    {
        pressed = false;
        aimedAt = heldAt = null;
        memory.Clear();
    }

    /// <summary>How far the mouse can go back against the aim before the screen ends.</summary>
    float GetRoomToPull()
    {
        var (aim, size) = (Aim, view.Stage.Screen);
        return aim.X * pressPos.X + aim.Y * pressPos.Y
            + Math.Abs(aim.X) * size.UnitWidth / 2 + Math.Abs(aim.Y) * size.UnitHeight / 2;
    }

    void FollowPointer()
    {
        var pointer = view.Pointer;
        if (screen != view.Stage.Screen) (screen, settling) = (view.Stage.Screen, aimedAt == null ? 0 : StepsToSettle);
        if (settling > 0)
        {
            settling--;
            aimedAt = pointer;
        }
        if (heldAt is { } place && (pointer - place).Length < HeldWay) aimedAt = pointer;
        else heldAt = null;
        if (aimedAt != pointer) view.RotateToAngle(view.CalculateShotDegAngle());
        memory.Add(view.GetShotDegAngle(), aimedAt is { } before ? (pointer - before).Length : 0);
        aimedAt = pointer;
    }
}
