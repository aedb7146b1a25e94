using Zorvanta.Contract.Economy;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Shop;

/// <summary>Tells what VIPs have. Whoever plays at home, where nobody else could make him one, becomes one here.</summary>
public sealed class VipPanelView : View
{
    Func<string>? explained;

    [Inject] public GameSettings Settings { get; set; } = null!;
    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public ISmartfoxServerMediator Server { get; set; } = null!;
    [Inject] public LiveRegisterLauncher LiveRegister { get; set; } = null!;
    [Inject] public INotificationPanelLauncher Notifications { get; set; } = null!;

    /// <summary>Stands behind the player's own column.</summary>
    public required DisplayObject Mark { get; init; }

    public required Func<int, float> ColumnX { get; init; }
    public required LocalizedText Explanation { get; init; }
    public required LocalizedText StatusText { get; init; }

    /// <summary>What the status may take of the line, with and without buttons beside it.</summary>
    public required (float Beside, float Alone) StatusWidth { get; init; }

    public required DisplayObject VipButton { get; init; }
    public required DisplayObject PremiumButton { get; init; }

    [PostConstruct]
    public void Init()
    {
        Listen(Session.PlayerChanged, Render);
        Render();
    }

    void Render()
    {
        bool isVip = Session.Player?.IsVip() == true, isPremium = Session.Player?.IsPremium() == true;
        bool isAtHome = Settings.ServerName == "";
        Mark.X = ColumnX(isPremium ? 2 : isVip ? 1 : 0);
        VipButton.IsActive = isAtHome && !isVip;
        PremiumButton.IsActive = isAtHome && !isPremium;
        StatusText.Object.Get<Label>()!.MaxWidth = PremiumButton.IsActive ? StatusWidth.Beside : StatusWidth.Alone;
        StatusText.Text = () => isPremium ? Trans.VIP_Shop.you_are_premium
            : isVip ? Trans.VIP_Shop.you_are_vip
            : isAtHome ? Trans.VIP_Shop.vip_is_free : Trans.VIP_Shop.who_gives_vip;
    }

    public void BecomeVip() => Become(new());

    /// <summary>He may prefer to win what the shop has.</summary>
    public void BecomePremium() =>
        Notifications.Confirm(Trans.VIP_Shop.premium_leaves_nothing, () => Become(new() { IsPremium = true }));

    void Become(BecomeVipRequest wish)
    {
        if (Session.Player?.IamGuest() == false) Server.RequestBecomeVip(wish);
        else LiveRegister.LaunchLiveRegister(LiveRegisterLauncher.VIP_REASON, () => Server.RequestBecomeVip(wish));
    }

    /// <summary>A second press on the same benefit takes its explanation away.</summary>
    public void Explain(Func<string> explanation)
    {
        explained = explained == explanation ? null : explanation;
        Explanation.Text = explained ?? (() => Trans.VIP_Shop.explanation);
    }
}
