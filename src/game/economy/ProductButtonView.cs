/*
 * Holds five alternative displays for one product and shows exactly one of them. Create builds
 * them all, Init renders and subscribes to the products and the player, and Render picks the state
 * again after a change. The click handlers pass the work on to ProductManager, Checkout or the
 * panel loader.
 */
using Zorvanta.Contract.Economy;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Economy;

/// <summary>The button of a product. It buys the product, uses it, or shows how to get it, whichever is possible now.</summary>
public sealed class ProductButtonView(Product product) : View
{
    [Inject] public ProductManager Products { get; set; } = null!;
    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public Checkout Checkout { get; set; } = null!;
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;

    public required DisplayObject InUse { get; init; }
    public required DisplayObject UseButton { get; init; }
    public required DisplayObject VipButton { get; init; }
    public required DisplayObject BuyButton { get; init; }

    /// <summary>The buy button without its highlight, shown if the player has too few coins.</summary>
    public required DisplayObject TooDearButton { get; init; }

    [PostConstruct]
    public void Init()
    {
        Listen(Products.Changed, Render);
        Listen(Session.PlayerChanged, Render);
        Render();
    }

    void Render()
    {
        // The first match wins. A VIP product that can't be used yet shows the VIP button to other
        // players even if they have the coins. Coins equal to the price are enough to buy; without
        // a player the comparison is false, which gives TooDearButton.
        var shown =
            Products.Products.GetActive(product.Category) == product ? InUse
            : Products.IsProductActivable(product) ? UseButton
            : product.IsVipProduct && Session.Player?.IsVip() != true ? VipButton
            : Session.Player?.Coins >= product.SaleCost ? BuyButton : TooDearButton;
        // Set on every render, so that a changed price appears on both buttons.
        foreach (var price in (DisplayObject[])[BuyButton, TooDearButton])
            price.SetCaption(() => MyUtils.NumberToPoints(product.SaleCost));
        foreach (var state in (DisplayObject[])[InUse, UseButton, VipButton, BuyButton, TooDearButton])
            state.IsActive = state == shown;
    }

    public void Use() => Products.Activate(product);

    /// <summary>
    /// TooDearButton calls this too, and Submit can then report the missing coins. The result isn't
    /// needed, because Submit deals with a refusal itself.
    /// </summary>
    public void Buy() => Checkout.Submit(product);

    public void ShowVip() => PanelLoader.Go(new DefaultPanelLoaderModel(ShopPanels.Vip));

    public static DisplayObject Create(Product product, float width, float height = Measures.SmallButtonHeight)
    {
        // The view requires the buttons, and the buttons call the view. The lambdas capture the
        // variable and not its value, so it can be assigned after they are built, as long as that
        // happens before the first click.
        ProductButtonView view = null!;
        var inUse = Marks.Chip(() => Trans.Shop.SELECTED, Palette.Green, width, Icons.Check);
        var use = Buttons.Create(ButtonLook.Secondary, () => Trans.Shop.USE, () => view.Use(), width, height);
        var vip = Buttons.Create(
            ButtonLook.Quiet, () => Trans.Shop.ONLY_FOR_VIP, () => view.ShowVip(), width, height, Icons.Crown);
        var buy = Price(ButtonLook.Primary);
        var tooDear = Price(ButtonLook.Quiet);
        view = new ProductButtonView(product)
        {
            InUse = inUse,
            UseButton = use,
            VipButton = vip,
            BuyButton = buy,
            TooDearButton = tooDear,
        };
        return new DisplayObject("Product")
        {
            // This area catches the second click of a double click when the button has changed after the first.
            Components = { new TouchArea { Size = new(width, height) }, view },
            Children = { inUse, use, vip, buy, tooDear },
        };

        DisplayObject Price(ButtonLook look) => Buttons.Create(
            look, () => MyUtils.NumberToPoints(product.SaleCost), () => view.Buy(), width, height, Icons.Coin);
    }
}
