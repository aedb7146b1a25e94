using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Input;
using Zorvanta.Engine.Tweens;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>Shows a banner over the whole venue for a great win, the jackpot, a bonus or a new level.</summary>
public sealed class SlotsPrizeBannerView : View, IFrameUpdated
{
    const float OutOfSight = -640;

    Action? finished;
    Tween? wait;

    [Inject] public IFXManager FxManager { get; set; } = null!;
    [Inject] public EscapeTakers EscapeTakers { get; set; } = null!;

    public required SlotsTheme Theme { get; init; }
    public required DisplayObject Card { get; init; }
    public required DisplayObject Symbols { get; init; }
    public required DisplayObject Coins { get; init; }
    public required IReadOnlyList<CoinHeap> Heaps { get; init; }
    public required LocalizedText Title { get; init; }
    public required LocalizedText Text { get; init; }
    public required LabelNumberAnimated Amount { get; init; }

    [PostConstruct]
    public void Init()
    {
        Object.IsActive = false;
        EscapeTakers.Add(this, Close);
    }

    /// <param name="finished">Called when the banner has closed, by itself or because the player has closed it.</param>
    public void ShowPrize(SlotsBanner banner, Action finished)
    {
        this.finished = finished;
        Title.Text = banner.Title;
        Text.Text = banner.Text ?? (() => "");
        Text.Object.IsActive = banner.Text != null;
        foreach (var old in Symbols.Children.ToArray()) old.Destroy();
        foreach (var symbol in banner.Symbols)
            Symbols.Add(new DisplayObject("Symbol") { Components = { Theme.Symbol(symbol, 110) } });
        Amount.ForceValue(0);
        Coins.IsActive = false;
        Object.IsActive = true;
        Object.Alpha = 0;
        Object.FadeTo(1, Motion.Short);
        if (banner.HasCoinHeaps)
        {
            foreach (var heap in Heaps) heap.SlideIn();
        }
        Card.Y = OutOfSight;
        FxManager.Play(banner.Sound, 1, unique: true);
        Amount.UpdateValue(banner.Coins);
        Card.MoveTo(0, 0, 0.6f, Ease.OutExpo).Finished = () => Coins.IsActive = true;
        wait = Object.After(banner.Seconds, () => Close());
    }

    /// <returns>Whether a banner was open.</returns>
    public bool Close()
    {
        if (finished is not { } next) return false;
        finished = null;
        wait?.Stop();
        foreach (var heap in Heaps) heap.SlideOut();
        Card.MoveTo(0, OutOfSight, 0.3f, Ease.InCubic);
        Object.FadeTo(0, 0.3f).Finished = () =>
        {
            Object.IsActive = false;
            next();
        };
        return true;
    }

    void IFrameUpdated.OnFrame(float seconds)
    {
        // Before the coins appear, the key press may have been meant for something else.
        if (Coins.IsActive && Stage.Input.WentDown(Key.Enter)) Close();
    }

    protected override void OnDestroyed()
    {
        EscapeTakers?.Remove(this);
        base.OnDestroyed();
    }
}
