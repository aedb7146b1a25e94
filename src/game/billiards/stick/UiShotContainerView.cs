using SkiaSharp;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Match;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Billiards;

/// <summary>The power bar. It shows the force of the shot, and on its handle the shot can be loaded and played.</summary>
public sealed class UiShotContainerView(DisplayObject bar, Frame fill, float travel) : RisingView
{
    public const string POWER_CHANGED = "POWER_CHANGED", POWER_READY_TO_SHOT = "POWER_READY_TO_SHOT";

    static readonly SKColor Strong = new(0xE9, 0xB4, 0x3C);

    const double MinPower = 0.04;

    float maxX;

    [Inject] public PoolBoardManager BoardManager { get; set; } = null!;
    [Inject] public TurnManager TurnManager { get; set; } = null!;
    [Inject] public StateMachine StateMachine { get; set; } = null!;

    /// <summary>Tells the view's mediator alone.</summary>
    public Dispatcher Events { get; } = new();

    /// <summary>The player holds the handle.</summary>
    public bool IsWorking { get; private set; }

    public void Init()
    {
        BeginHidden(Object.Widget!.Height);
        maxX = bar.X;
        var handle = bar.Get<TouchArea>()!;
        handle.Dragged = Drag;
        handle.Pressed += Press;
        handle.Cancelled = () => Events.Dispatch(POWER_CHANGED, 0.0);
        ShowPower(0);
    }

    public void ResetBar() => UpdatePositionByNewPower(0);

    public void UpdatePositionByNewPower(double power)
    {
        bar.X = maxX - travel * (float)power;
        BoardManager.NextPower = power;
        ShowPower((float)power);
    }

    double CalculatePower() => (maxX - bar.X) / travel;

    void Drag(SKPoint by)
    {
        bar.X = Math.Clamp(bar.X + Object.ToStage.Invert().MapVector(by).X, maxX - travel, maxX);
        Events.Dispatch(POWER_CHANGED, CalculatePower());
    }

    void Press(bool pressed)
    {
        IsWorking = pressed;
        if (pressed || !TurnManager.IsHumanTurn) return;
        if (StateMachine.IsCurrentState(GameEvents.GAME_STATE_SHOT_TURN) && CalculatePower() > MinPower)
            Events.Dispatch(POWER_READY_TO_SHOT);
        else Events.Dispatch(POWER_CHANGED, 0.0);
    }

    void ShowPower(float power)
    {
        fill.Fill = power;
        fill.Color = power < 0.5f
            ? Shade.Mix(Palette.Green, Strong, power * 2)
            : Shade.Mix(Strong, Palette.Red, power * 2 - 1);
    }
}
