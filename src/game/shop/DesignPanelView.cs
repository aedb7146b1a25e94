using Zorvanta.Contract.Economy;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Shop;

/// <summary>Lists the designs of one kind in the order of the shop, scrolled to the one in use.</summary>
public sealed class DesignPanelView(Func<ProductCatalogue, ProductCategory> choose) : View
{
    /// <summary>Seconds. The tiles fade in one after the other.</summary>
    const float FirstDelay = 0.2f, DelayPerTile = 0.075f, FadeTime = 0.4f;

    double openedAt;

    [Inject] public ProductManager Products { get; set; } = null!;
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;

    public required float Width { get; init; }
    public required float Height { get; init; }
    public required float TileWidth { get; init; }
    public required float TileHeight { get; init; }
    public required int PerLine { get; init; }

    /// <summary>Creates the tile of a design. The action opens the preview.</summary>
    public required Func<Product, Action, DisplayObject> CreateTile { get; init; }

    [PostConstruct]
    public void Init()
    {
        openedAt = Stage.Time;
        var category = choose(Products.Products.Catalogue);
        var list = new ScrollGridsView(
            Width, Height, TileWidth, TileHeight, PerLine, index => Create(category.Products[index], index));
        Object.Add(new DisplayObject("List").With(list));
        list.Show(category.Products.Count, category.Products.ToList().IndexOf(Products.Products.GetActive(category)));
    }

    DisplayObject Create(Product design, int index)
    {
        var tile = CreateTile(design, () => DesignPreviewView.Open(PanelLoader, design));
        if (Stage.Time == openedAt) tile.Add(new Arrival(FirstDelay + index * DelayPerTile));
        return tile;
    }

    sealed class Arrival(float delay) : Component
    {
        protected override void OnCreated()
        {
            Object.Alpha = 0;
            Object.FadeTo(1, FadeTime).Delay = delay;
        }
    }
}
