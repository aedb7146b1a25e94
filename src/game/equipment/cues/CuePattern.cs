namespace Zorvanta.Game.Equipment;

/// <summary>The decoration of one part of a cue.</summary>
public enum CuePattern
{
    Plain,
    Grain,
    Points,
    Rhombi,
    Harlequin,
    Rings,
    Twist,
    Zebra,
    Spots,
    Camouflage,
    Flames,
    Skulls,
    Blossom,
    Crystal,
    Bark,
    Moons,
    Wound,
    Runes,
    Marquetry,
}
