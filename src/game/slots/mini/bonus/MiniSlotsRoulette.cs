using Zorvanta.Contract.Slots;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Input;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>The wheel that a full bonus bar opens. The player starts it, and the server decides where it stops.</summary>
public sealed class MiniSlotsRoulette : View, IFrameUpdated
{
    const float FullSpeed = 375, Gain = 375, LeastTime = 2;

    float speed, turned;
    int passed;
    bool isSpinning;
    MiniBonusResult? result;

    [Inject] public IFXManager FxManager { get; set; } = null!;
    [Inject] public Random Random { get; set; } = null!;
    [Inject] public MiniSlotsManager Manager { get; set; } = null!;

    public required DisplayObject Wheel { get; init; }

    /// <summary>The pointer, which the pegs of the wheel push aside.</summary>
    public required DisplayObject Tongue { get; init; }
    public required DisplayObject SpinButton { get; init; }

    /// <summary>The labels of the sectors, in their order.</summary>
    public required IReadOnlyList<Label> Labels { get; init; }

    /// <summary>Called with the prize when the wheel has closed, or with null if the server didn't answer.</summary>
    public required Action<int?> Finished { get; init; }

    [PostConstruct]
    public void Init() => Object.IsActive = false;

    public void Show(float multiplier)
    {
        for (int i = 0; i < Labels.Count; i++)
            Labels[i].Text = MyUtils.NumberToPoints(PrizeTypesMiniSlots.CalculateSectorPrize(i, multiplier));
        FxManager.Play(FXMiniSlots.WIN, 1, unique: true);
        SpinButton.SetEnabled(true);
        Turn(0);
        Object.IsActive = true;
        Object.Y = 760;
        Object.MoveTo(Object.X, 0, Motion.Long, Ease.OutBack);
    }

    public void Spin()
    {
        if (isSpinning) return;
        (isSpinning, speed, turned, result) = (true, 0, 0, null);
        SpinButton.SetEnabled(false);
        Manager.GetBonusValue(answer =>
        {
            if (answer is { Bonus: >= 0 } && answer.Bonus < PrizeTypesMiniSlots.Sectors.Count) result = answer;
            else Close(null);
        });
    }

    void IFrameUpdated.OnFrame(float seconds)
    {
        if (SpinButton.Get<Button>()!.IsEnabled && Stage.Input.WentDown(Key.Enter)) Spin();
        if (!isSpinning) return;
        speed = Math.Min(FullSpeed, speed + Gain * seconds);
        turned += seconds;
        Turn(Wheel.Rotation + speed * seconds);
        if (result != null && turned >= LeastTime) StopAt(result);
    }

    void StopAt(MiniBonusResult won)
    {
        isSpinning = false;
        // A random angle within the sector, but not close to a peg, after at least one more turn.
        float from = Wheel.Rotation, to = (won.Bonus + (Random.NextSingle() - 0.5f) / 2) * WheelPicture.Sector;
        float way = 360 + ((to - from) % 360 + 360) % 360;
        Object.Animate(3 * way / FullSpeed, share => Turn(from + way * share), Ease.OutCubic).Finished =
            () => Object.After(0.8f, () => Close(PrizeTypesMiniSlots.CalculateSectorPrize(won.Bonus, won.Multiplier)));
    }

    void Turn(float degrees)
    {
        Wheel.Rotation = degrees;
        int pegs = (int)MathF.Floor(degrees / WheelPicture.Sector + 0.5f);
        if (pegs == passed) return;
        passed = pegs;
        if (degrees == 0) return;
        FxManager.Play(FXMiniSlots.ROULETTE, 1);
        Tongue.Rotation = 24;
        Tongue.RotateTo(0, 0.12f, Ease.OutQuad);
    }

    void Close(int? prize)
    {
        isSpinning = false;
        Object.MoveTo(Object.X, 760, Motion.Long, Ease.InCubic).Finished = () =>
        {
            Object.IsActive = false;
            Finished(prize);
        };
    }
}
