using SkiaSharp;

namespace Zorvanta.Game.Billiards;

/// <summary>With a mouse the cue points to it; pressing holds the aim, pulling back loads the shot, letting go plays it.</summary>
public sealed class StickWpState(StickView view) : IStickState
{
    /// <summary>The pull for a full shot, in UI units.</summary>
    public const float MAX_MOUSE_DISTANCE = 300;

    SKPoint pressPos;
    bool pressed;

    public void Update()
    {
        if (!pressed)
        {
            // Only over the table: on its way to a button the mouse must not spoil the aim.
            if (view.IsPointerOverTable && !view.IsPowerBarPressed) view.RotateToAngle(view.CalculateShotDegAngle());
            return;
        }
        var (sin, cos) = MathF.SinCos(view.GetShotDegAngle() * MathF.PI / 180);
        var pull = pressPos - view.Pointer;
        view.ChangePower(Math.Clamp((cos * pull.X + sin * pull.Y) / MAX_MOUSE_DISTANCE, 0, 1));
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
