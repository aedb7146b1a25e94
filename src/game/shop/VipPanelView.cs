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

/// <summary>
/// Shows what VIPs get. With the server inside the program, players can become VIPs here, because there is no operator to do it.
/// </summary>
public sealed class VipPanelView : View
{
    Func<string>? explained;

    [Inject] public GameSettings Settings { get; set; } = null!;
    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public ISmartfoxServerMediator Server { get; set; } = null!;
    [Inject] public LiveRegisterLauncher LiveRegister { get; set; } = null!;
    [Inject] public INotificationPanelLauncher Notifications { get; set; } = null!;

    /// <summary>Highlights the column of the player's own status.</summary>
    public required DisplayObject Mark { get; init; }

    public required Func<int, float> ColumnX { get; init; }
    public required LocalizedText Explanation { get; init; }
    public required LocalizedText StatusText { get; init; }

    /// <summary>The width available for the status text, with and without buttons beside it.</summary>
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

    /// <summary>Asks first, because a Premium player has nothing left to buy in the shop.</summary>
    public void BecomePremium() =>
        Notifications.Confirm(Trans.VIP_Shop.premium_leaves_nothing, () => Become(new() { IsPremium = true }));

    void Become(BecomeVipRequest wish)
    {
        if (Session.Player?.IamGuest() == false) Server.RequestBecomeVip(wish);
        else LiveRegister.LaunchLiveRegister(LiveRegisterLauncher.VIP_REASON, () => Server.RequestBecomeVip(wish));
    }

    /// <summary>Shows the explanation of a benefit, or hides it if it is already shown.</summary>
    public void Explain(Func<string> explanation)
    {
        explained = explained == explanation ? null : explanation;
        Explanation.Text = explained ?? (() => Trans.VIP_Shop.explanation);
    }
}
