namespace Zorvanta.Game.Equipment;

/// <summary>How a part of a cue is decorated.</summary>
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
