using SkiaSharp;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Billiards;

/// <summary>
/// The power bar. It shows the power of the shot. The player can also pull its handle to set the power, and release it to shoot.
/// </summary>
public sealed class UiShotContainerView(DisplayObject bar, Frame fill, float travel) : RisingView
{
    static readonly SKColor Strong = new(0xE9, 0xB4, 0x3C);

    const double LeastPower = 0.04;

    float maxX;

    [Inject] public PoolBoardManager BoardManager { get; set; } = null!;

    /// <summary>Whether the player holds the handle.</summary>
    public bool IsWorking { get; private set; }

    [PostConstruct]
    public void Init()
    {
        BeginHidden(Object.Widget!.Height);
        maxX = bar.X;
        var handle = bar.Get<TouchArea>()!;
        handle.Dragged = Drag;
        handle.Pressed += Press;
        handle.Cancelled = () => BoardManager.SetNextPower(0);
        Listen(BoardManager.PowerChanged, ShowPower);
        ShowPower(0);
    }

    void Drag(SKPoint by)
    {
        float x = Math.Clamp(bar.X + Object.ToStage.Invert().MapVector(by).X, maxX - travel, maxX);
        BoardManager.SetNextPower((maxX - x) / travel);
    }

    void Press(bool pressed)
    {
        IsWorking = pressed;
        if (!pressed) BoardManager.Shoot(LeastPower);
    }

    void ShowPower(double power)
    {
        bar.X = maxX - travel * (float)power;
        fill.Fill = (float)power;
        fill.Color = power < 0.5
            ? Shade.Mix(Palette.Green, Strong, (float)power * 2)
            : Shade.Mix(Strong, Palette.Red, (float)power * 2 - 1);
    }
}
