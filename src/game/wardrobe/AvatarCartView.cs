using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Wardrobe;

/// <summary>
/// Lists what the player is trying on and hasn't paid for. They can buy everything with one click, or take pieces off.
/// </summary>
public sealed class AvatarCartView : View
{
    public const string RESOURCES_NAME = "Avatarometer/Cart";

    [Inject] public AvatarConfigurator Configurator { get; set; } = null!;
    [Inject] public ProductManager Products { get; set; } = null!;
    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public Checkout Checkout { get; set; } = null!;
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public INotificationPanelLauncher Notifications { get; set; } = null!;

    public PieceGrid Pieces { get; set; } = null!;
    public LabelNumberAnimated Total { get; set; } = null!;
    public DisplayObject VipAlert { get; set; } = null!;
    public DisplayObject BuyButton { get; set; } = null!;

    [PostConstruct]
    public void Init()
    {
        Listen(Configurator.Changed, Render);
        Listen(Products.Changed, Render);
        Listen(Checkout.Sold, Save);
        Render();
    }

    void Render()
    {
        var unpaid = Configurator.FindUnpaid();
        if (!unpaid.SequenceEqual(Pieces.Pieces)) Pieces.Show(unpaid);
        Pieces.Refresh();
        Total.UpdateValue(unpaid.Sum(Products.Products.CostOf));
        VipAlert.IsActive = Session.Player?.IsVip() != true && unpaid.Any(piece => piece.IsVipProduct);
        BuyButton.SetCaption(() => unpaid.Count > 0 ? Trans.Avatarometer.CHECKOUT : Trans.Buttons.CONTINUE);
    }

    public void Buy()
    {
        var unpaid = Configurator.FindUnpaid();
        if (unpaid.Count > 0) Checkout.Submit(unpaid);
        else PanelLoader.Back();
    }

    void Save() => Configurator.SaveAvatar(() =>
    {
        // The message replaces the toast about the purchase.
        Notifications.ForceCloseToast();
        Notifications.Prompt(Trans.Shop.SUCCESS_PURCHASE, () => PanelLoader.Close(Object));
    });
}
