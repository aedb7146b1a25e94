using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Wardrobe;

/// <summary>
/// Lists the newly chosen pieces, and all others that keep the look from being saved. The player can take pieces off, and buy
/// and save the rest with one click.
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
        Listen(Checkout.Sold, () => Save(Trans.Shop.SUCCESS_PURCHASE));
        Render();
    }

    void Render()
    {
        var (order, unpaid) = (Configurator.FindOrder(), Configurator.FindUnpaid());
        if (!order.SequenceEqual(Pieces.Pieces)) Pieces.Show(order);
        Pieces.Refresh();
        Total.UpdateValue(unpaid.Sum(Products.Products.CostOf));
        VipAlert.IsActive = Session.Player?.IsVip() != true && unpaid.Any(piece => piece.IsVipProduct);
        BuyButton.SetCaption(() => unpaid.Count > 0 ? Trans.Avatarometer.CHECKOUT : Trans.Avatarometer.SAVE_AVATAR);
        BuyButton.SetEnabled(order.Count > 0);
    }

    public void Buy()
    {
        var unpaid = Configurator.FindUnpaid();
        if (unpaid.Count > 0) Checkout.Submit(unpaid);
        else Save(Trans.Avatarometer.avatar_save_success);
    }

    /// <param name="message">Tells the player that all is done. The cart closes with it.</param>
    void Save(string message) => Configurator.SaveAvatar(() =>
    {
        // The message replaces the toast about the purchase.
        Notifications.ForceCloseToast();
        Notifications.Prompt(message, () => PanelLoader.Close(Object));
    });
}
