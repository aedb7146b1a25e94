using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>Drops over the reels with what the player has won, and sends the coins to his purse.</summary>
public sealed class MiniSlotsPrize : View
{
    /// <summary>From so many times the bet on, a prize is epic.</summary>
    public const int EpicTimes = 50;

    const float DropTime = 0.45f, ShownTime = 2.2f, EpicShownTime = 3.4f;

    [Inject] public IFXManager FxManager { get; set; } = null!;
    [Inject] public Random Random { get; set; } = null!;

    public required DisplayObject Sign { get; init; }
    public required LabelNumberAnimated Amount { get; init; }

    /// <summary>Where the coins leap out: the amount stays readable.</summary>
    public required DisplayObject Heap { get; init; }

    /// <summary>Only for epic prizes.</summary>
    public required DisplayObject Rays { get; init; }
    public required DisplayObject CoinRain { get; init; }

    public required DisplayObject Purse { get; init; }

    [PostConstruct]
    public void Init() => Object.IsActive = false;

    /// <param name="paid">The coins are on their way.</param>
    /// <param name="hidden">The reels are in sight again.</param>
    public void Show(int prize, int bet, Action paid, Action hidden)
    {
        bool isEpic = prize >= bet * EpicTimes;
        string sound = isEpic ? FXMiniSlots.EPIC_WIN : FXMiniSlots.SoundOf(prize, bet);
        FxManager.Stop(sound);
        FxManager.Play(sound, isEpic ? 0.7f : 1);
        Rays.IsActive = CoinRain.IsActive = isEpic;
        Object.IsActive = true;
        Sign.Scale = isEpic ? 1.25f : 1;
        Sign.Y = 560;
        Amount.ForceValue(0);
        Sign.MoveTo(0, 0, DropTime, Ease.OutBack).Finished = () =>
        {
            Amount.UpdateValue(prize);
            CoinFlight.Start(Object, Heap, Purse, Random, FxManager);
            paid();
        };
        Object.After(isEpic ? EpicShownTime : ShownTime, () => Sign.MoveTo(0, 560, Motion.Short, Ease.InCubic).Finished = () =>
        {
            Object.IsActive = false;
            hidden();
        });
    }
}
