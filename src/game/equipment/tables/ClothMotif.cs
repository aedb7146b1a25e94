namespace Zorvanta.Game.Equipment;

/// <summary>What is woven into the middle of a cloth.</summary>
public enum ClothMotif
{
    None,

    /// <summary>A line round the cloth with hollow corners.</summary>
    Border,

    /// <summary>The same round a crown.</summary>
    Crown,

    /// <summary>The pattern of an old silk.</summary>
    Damask,

    /// <summary>A grid under a setting sun.</summary>
    Sunset,
    Wreath,

    /// <summary>A sea chart: the rose, and the way to the treasure.</summary>
    Chart,
    Sun,
    Rosette,
    Street,

    /// <summary>One disc and one line.</summary>
    Disc,
    Snowflake,
    Constellations,
}
