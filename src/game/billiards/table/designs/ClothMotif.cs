namespace Zorvanta.Game.Billiards;

/// <summary>What is woven into the middle of a cloth.</summary>
public enum ClothMotif
{
    None,
    Grid,
    Wreath,
    Compass,
    Sun,
    Rosette,
    Arrows,
}
