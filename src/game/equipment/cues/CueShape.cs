namespace Zorvanta.Game.Equipment;

/// <summary>The outline of a cue; all are as long and play alike.</summary>
public enum CueShape
{
    Cue,
    Wand,
    Staff,
    Blade,
    Pencil,
}
