namespace Zorvanta.Game.Billiards;

/// <summary>The table and the cue that the player of this device has chosen.</summary>
public sealed class ActiveDesigns
{
    public TableDesign Table { get; set; } = TableDesigns.All[0];
    public CueDesign Cue { get; set; } = CueDesigns.All[0];
}
