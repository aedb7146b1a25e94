using Zorvanta.Contract.Economy;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Gifts;

/// <summary>
/// Shows the steps of a bonus and highlights the player's own. The server has already credited the coins. When the panel closes,
/// they fly to the player's coin display.
/// </summary>
public abstract class BonusView : View
{
    const float FirstStep = 0.25f, BetweenSteps = 0.07f;
    const int CoinsFlightMillis = 800;

    int step;

    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public IFXManager FxManager { get; set; } = null!;
    [Inject] public HomeMenu Menu { get; set; } = null!;
    [Inject] public MyTimer Timer { get; set; } = null!;
    [Inject] public Random Random { get; set; } = null!;

    public IReadOnlyList<DailyCoinsDayItemView> Items { get; internal set; } = [];
    public DisplayObject Rays { get; internal set; } = null!;
    public DisplayObject AcceptButton { get; internal set; } = null!;
    public LocalizedText Promise { get; internal set; } = null!;
    public DisplayObject VipOffer { get; internal set; } = null!;

    internal abstract Func<string> Title { get; }

    /// <summary>The text key of the steps, without the number at its end.</summary>
    internal abstract string StepKey { get; }

    protected abstract Func<string> PromiseText { get; }

    protected abstract int StepOf(SessionPlayer player);

    /// <summary>Whether the player hasn't taken the coins of their step yet.</summary>
    protected abstract bool IsWaiting(SessionPlayer player);

    protected abstract void Take(SessionPlayer player);

    /// <summary>The number of coins that the player gets for their step.</summary>
    protected abstract int CoinsOf(SessionPlayer player);

    protected abstract int CoinsAt(int step, BonusLadder ladder);

    protected abstract string OfferTo(SessionPlayer player);

    [PostConstruct]
    public void Render()
    {
        if (Session.Player is not { } player) return;
        step = Math.Clamp(StepOf(player), 1, Items.Count);
        bool isWaiting = IsWaiting(player);
        var ladder = BonusLadder.Of(player.VipStatus);
        for (int i = 0; i < Items.Count; i++)
        {
            bool isLit = i + 1 == step;
            Items[i].Render(
                isLit ? CoinsOf(player) : CoinsAt(i + 1, ladder), i + 1 < step || isLit && !isWaiting, isLit);
            Items[i].Enter(FirstStep + i * BetweenSteps);
        }
        ShowRays(Items[step - 1].Object, FirstStep + Items.Count * BetweenSteps);
        AcceptButton.SetCaption(() => isWaiting ? Trans.Slots.GET_FREE_COINS : Trans.Buttons.ACCEPT);
        Promise.Text = PromiseText;
        VipOffer.SetCaption(() => OfferTo(player));
    }

    public void Accept() => PanelLoader.Back();

    /// <summary>Takes the coins and opens the panel that shows what VIPs get.</summary>
    public void HideAndShowVip()
    {
        Accept();
        Menu.Open(HomePlace.Vip);
    }

    internal void Leave()
    {
        if (Session.Player is not { } player || !IsWaiting(player)) return;
        Take(player);
        if (Stage.Scene?.GetInTree<TopBarView>().FirstOrDefault() is not { } topBar) return;
        CoinFlight.Start(Stage.Scene, Items[step - 1].Object, topBar.Purse, Random, FxManager);
        // The display starts to count when the first coin arrives.
        Timer.SetTimeout(topBar.Render, CoinsFlightMillis);
    }

    /// <summary>Shows rays behind the highlighted step. They turn for a moment.</summary>
    void ShowRays(DisplayObject lit, float delay)
    {
        Rays.At(lit.X, lit.Y).Scale = 0;
        Rays.ScaleTo(1, Motion.Long, Ease.OutBack).Delay = delay;
        Rays.RotateTo(-120, 6, Ease.OutQuad).Delay = delay;
    }
}
