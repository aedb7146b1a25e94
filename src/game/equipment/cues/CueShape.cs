namespace Zorvanta.Game.Equipment;

/// <summary>The outline of a cue. It has no influence on the length or the play.</summary>
public enum CueShape
{
    Cue,
    Wand,
    Staff,
    Blade,
    Pencil,
}
