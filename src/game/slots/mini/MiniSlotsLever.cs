using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>The lever at the side of the machine. The player pulls it, or it moves by itself, and then it springs back.</summary>
/// <param name="ball">The part that the player drags.</param>
/// <param name="arm">The rod from the axle to the ball. Its picture must be as high as the lever is long.</param>
public sealed class MiniSlotsLever(DisplayObject ball, DisplayObject arm, Action pulled) : View
{
    const float Length = 150, PullWay = 170, Trigger = 100;

    // Degrees above the horizontal.
    const float Up = 62, Down = -48;

    float pull;
    bool isSpent;

    [Inject] public IFXManager FxManager { get; set; } = null!;

    [PostConstruct]
    public void Init()
    {
        var area = ball.Get<TouchArea>()!;
        area.Clicked = pulled;
        area.Dragged = by => Drag(-by.Y);
        area.DragEnded = Return;
        Place(0);
    }

    /// <summary>Moves the lever down when the reels start, unless the player is pulling it.</summary>
    public void Pull()
    {
        FxManager.Play(FXMiniSlots.LEVER, 1, unique: true);
        if (pull > 0) return;
        Object.StopTween(TweenKind.Value);
        Object.Animate(0.14f, Place, Ease.InCubic).Finished = Return;
    }

    void Drag(float by)
    {
        if (isSpent) return;
        Object.StopTween(TweenKind.Value);
        Place(Math.Clamp(pull + by / PullWay, 0, 1));
        if (pull * PullWay < Trigger) return;
        isSpent = true;
        pulled();
    }

    void Return()
    {
        isSpent = false;
        float from = pull;
        Object.StopTween(TweenKind.Value);
        Object.Animate(0.55f, share => Place(from * (1 - share)), Ease.OutBack);
    }

    void Place(float pull)
    {
        this.pull = pull;
        var (sin, cos) = MathF.SinCos((Up + (Down - Up) * pull) * MathF.PI / 180);
        ball.Y = Length * sin;
        // The ball looks larger halfway down, where it is closest to the player.
        ball.Scale = 0.8f + 0.3f * cos;
        arm.ScaleY = sin;
    }
}
