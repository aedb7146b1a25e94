using Zorvanta.Game.Economy;

namespace Zorvanta.Game.Equipment;

/// <summary>The table and the cue that the player has in use.</summary>
public sealed class ActiveDesigns(ProductManager products)
{
    public TableDesign Table => TableDesigns.Find(products.ActiveTable.Name);
    public CueDesign Cue => CueDesigns.Find(products.ActiveCue.Name);
}
