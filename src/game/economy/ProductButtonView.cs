using Zorvanta.Contract.Economy;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Economy;

/// <summary>The one thing that the player can do with a product now: buy it, use it, or learn how to get it.</summary>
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

    /// <summary>Buys as well, but doesn't shine: the player has too few coins.</summary>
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
        var shown =
            Products.Products.GetActive(product.Category) == product ? InUse
            : Products.IsProductActivable(product) ? UseButton
            : product.IsVipProduct && Session.Player?.IsVip() != true ? VipButton
            : Session.Player?.Coins >= product.SaleCost ? BuyButton : TooDearButton;
        foreach (var price in (DisplayObject[])[BuyButton, TooDearButton])
            price.SetCaption(() => MyUtils.NumberToPoints(product.SaleCost));
        foreach (var state in (DisplayObject[])[InUse, UseButton, VipButton, BuyButton, TooDearButton])
            state.IsActive = state == shown;
    }

    public void Use() => Products.Activate(product);

    public void Buy() => Checkout.Submit(product);

    public void ShowVip() => PanelLoader.Go(new DefaultPanelLoaderModel(ShopPanels.Vip));

    public static DisplayObject Create(Product product, float width, float height = Measures.SmallButtonHeight)
    {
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
            // Whoever presses twice to buy means nothing by the second press.
            Components = { new TouchArea { Size = new(width, height) }, view },
            Children = { inUse, use, vip, buy, tooDear },
        };

        DisplayObject Price(ButtonLook look) => Buttons.Create(
            look, () => MyUtils.NumberToPoints(product.SaleCost), () => view.Buy(), width, height, Icons.Coin);
    }
}
