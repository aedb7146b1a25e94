using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>Shows over the reels what the player has won, and lets the coins fly to the player's coin display.</summary>
public sealed class MiniSlotsPrize : View
{
    /// <summary>A prize of at least this many times the bet is epic.</summary>
    public const int EpicTimes = 50;

    const float DropTime = 0.45f, ShownTime = 2.2f, EpicShownTime = 3.4f;

    [Inject] public IFXManager FxManager { get; set; } = null!;
    [Inject] public Random Random { get; set; } = null!;

    public required DisplayObject Sign { get; init; }
    public required LabelNumberAnimated Amount { get; init; }

    /// <summary>The starting point of the flying coins, chosen so that they don't cover the amount.</summary>
    public required DisplayObject Heap { get; init; }

    /// <summary>Shown only for epic prizes, like <see cref="CoinRain"/>.</summary>
    public required DisplayObject Rays { get; init; }
    public required DisplayObject CoinRain { get; init; }

    public required DisplayObject Purse { get; init; }

    [PostConstruct]
    public void Init() => Object.IsActive = false;

    /// <param name="paid">Called when the coins start to fly.</param>
    /// <param name="hidden">Called when the prize no longer covers the reels.</param>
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
