using SkiaSharp;

namespace Zorvanta.Game.Billiards;

/// <summary>With a mouse the cue points to it; pressing holds the aim, pulling back loads the shot, letting go plays it.</summary>
public sealed class StickWpState(StickView view) : IStickState
{
    /// <summary>The pull for a full shot, in UI units.</summary>
    public const float MAX_MOUSE_DISTANCE = 300;

    /// <summary>A mouse that stands still for so many steps means its aim; the way from there to a button doesn't count.</summary>
    const int StepsToMeanIt = 12;

    SKPoint pressPos, lastPointer;
    bool pressed;
    int stillSteps;
    float? meantAngle;

    public void Update()
    {
        if (!pressed)
        {
            if (view.IsPointerOverTable) Aim();
            else TakeBackWay();
            return;
        }
        var (sin, cos) = MathF.SinCos(view.GetShotDegAngle() * MathF.PI / 180);
        var pull = pressPos - view.Pointer;
        view.ChangePower(Math.Clamp((cos * pull.X + sin * pull.Y) / MAX_MOUSE_DISTANCE, 0, 1));
    }

    void Aim()
    {
        view.RotateToAngle(view.CalculateShotDegAngle());
        stillSteps = view.Pointer == lastPointer ? stillSteps + 1 : 0;
        lastPointer = view.Pointer;
        if (stillSteps == StepsToMeanIt) meantAngle = view.GetShotDegAngle();
    }

    void TakeBackWay()
    {
        if (meantAngle is { } angle) view.RotateToAngle(angle);
        meantAngle = null;
    }

    public void OnPressBoard()
    {
        pressPos = view.Pointer;
        pressed = true;
    }

    public void OnReleaseBoard()
    {
        pressed = false;
        view.NotifyReadyToShot();
    }
}
