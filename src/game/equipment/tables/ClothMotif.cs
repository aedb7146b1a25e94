namespace Zorvanta.Game.Equipment;

/// <summary>The large figure woven into the middle of a cloth.</summary>
public enum ClothMotif
{
    None,

    /// <summary>A line around the cloth, with concave corners.</summary>
    Border,

    /// <summary>The same border, with a crown inside.</summary>
    Crown,

    /// <summary>An ornament as on old silk.</summary>
    Damask,

    /// <summary>A grid under a setting sun.</summary>
    Sunset,
    Wreath,

    /// <summary>A sea chart with a compass rose, and the route to a treasure.</summary>
    Chart,
    Sun,
    Rosette,
    Street,

    /// <summary>A disc and a line.</summary>
    Disc,
    Snowflake,
    Constellations,
}
