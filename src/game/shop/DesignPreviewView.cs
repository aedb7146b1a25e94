/*
 * Swaps the design in an open preview when the player turns to another one by arrow button or
 * arrow key. Open loads the panel and calls Show, which must come before ShowNext because that
 * starts from the design on show. Each Show replaces the pictures, title and button, and disposes
 * of the previous table picture; OnDestroyed does this for the last one.
 */
using Zorvanta.Contract.Economy;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Input;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Equipment;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Shop;

/// <summary>
/// Shows a design together with the cue or table that the player already uses. The arrows lead to the other designs.
/// </summary>
public sealed class DesignPreviewView : View, IFrameUpdated
{
    Product? design;

    [Inject] public ProductManager Products { get; set; } = null!;

    public required Sprite Table { get; init; }
    public required Sprite Cue { get; init; }

    /// <summary>A larger picture of the cue on offer.</summary>
    public required Sprite LargeCue { get; init; }

    public required LocalizedText Title { get; init; }
    public required DisplayObject ButtonPlace { get; init; }
    public required Func<Product, DisplayObject> CreateButton { get; init; }

    public static void Open(IPanelLoader panelLoader, Product design) =>
        panelLoader.Go<DesignPreviewView>(new DefaultPanelLoaderModel(ShopPanels.Preview)).Show(design);

    public void Show(Product design)
    {
        this.design = design;
        var catalogue = Products.Products.Catalogue;
        bool isTable = design.Category == catalogue.Tables;
        string cue = (isTable ? Products.ActiveCue : design).Name;
        // Must run before Table.Name changes, since it looks up the picture by that name.
        ForgetTable();
        Table.Name = TablePictures.PreviewPrefix + (isTable ? design : Products.ActiveTable).Name;
        Cue.Name = TablePictures.CuePrefix + cue;
        LargeCue.Name = Cue.Name;
        LargeCue.Object.IsActive = !isTable;
        Title.Text = () => TransHelper.TransDesign(design.Name);
        // The loop runs over a copy, so destroying a child cannot disturb it.
        foreach (var old in ButtonPlace.Children.ToArray()) old.Destroy();
        ButtonPlace.Add(CreateButton(design));
    }

    public void ShowNext(int step)
    {
        var designs = design!.Category.Products;
        int index = designs.ToList().IndexOf(design);
        // Wraps around at both ends. Adding the count keeps the left side of % from going
        // negative: with 5 designs, index 0 and step -1 give 4 % 5 = 4.
        Show(designs[(index + step + designs.Count) % designs.Count]);
    }

    void IFrameUpdated.OnFrame(float seconds)
    {
        if (Stage.Input.WentDown(Key.Left)) ShowNext(-1);
        if (Stage.Input.WentDown(Key.Right)) ShowNext(1);
    }

    protected override void OnDestroyed()
    {
        ForgetTable();
        base.OnDestroyed();
    }

    /// <summary>Frees the memory of the table's picture, which is as large as the screen.</summary>
    void ForgetTable()
    {
        if (Table.Name.Length > 0) Stage.Atlases.Find(Table.Atlas, Table.Name)?.Dispose();
    }
}
