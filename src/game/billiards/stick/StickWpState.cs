using SkiaSharp;
using Zorvanta.Engine;

namespace Zorvanta.Game.Billiards;

/// <summary>With a mouse the cue points to it; pressing holds the aim, pulling back loads the shot, letting go plays it.</summary>
public sealed class StickWpState(StickView view) : IStickState
{
    /// <summary>The pull for a full shot, in UI units.</summary>
    public const float MAX_MOUSE_DISTANCE = 300;

    /// <summary>
    /// A window that changes its size moves under the mouse, and tells of it a little later. The steps in which that is no aiming.
    /// </summary>
    const int StepsToSettle = 15;

    readonly AimMemory memory = new();
    SKPoint pressPos;
    SKPoint? aimedAt;
    ScreenSize screen;
    int settling;
    bool pressed;

    public void Update()
    {
        if (pressed)
        {
            var (sin, cos) = MathF.SinCos(view.GetShotDegAngle() * MathF.PI / 180);
            var pull = pressPos - view.Pointer;
            view.ChangePower(Math.Clamp((cos * pull.X + sin * pull.Y) / MAX_MOUSE_DISTANCE, 0, 1));
        }
        else if (view.IsPointerOverTable)
        {
            Aim();
        }
        else if (memory.Recall() is { } angle)
        {
            view.RotateToAngle(angle);
        }
    }

    public void OnPressBoard()
    {
        pressPos = view.Pointer;
        pressed = true;
    }

    public void OnReleaseBoard()
    {
        if (!pressed) return;
        pressed = false;
        view.NotifyReadyToShot();
    }

    public void Reset()
    {
        pressed = false;
        aimedAt = null;
        memory.Clear();
    }

    void Aim()
    {
        var pointer = view.Pointer;
        if (screen != view.Stage.Screen) (screen, settling) = (view.Stage.Screen, aimedAt == null ? 0 : StepsToSettle);
        if (settling > 0)
        {
            settling--;
            aimedAt = pointer;
        }
        if (aimedAt != pointer) view.RotateToAngle(view.CalculateShotDegAngle());
        memory.Add(view.GetShotDegAngle(), aimedAt is { } before ? (pointer - before).Length : 0);
        aimedAt = pointer;
    }
}
