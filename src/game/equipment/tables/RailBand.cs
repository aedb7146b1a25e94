namespace Zorvanta.Game.Equipment;

/// <summary>The ornament along the frame, between the sights.</summary>
public enum RailBand
{
    None,
    DoubleLine,
    Tube,
    Vine,
    Zigzag,
    Lattice,
    Hazard,
    Rope,
}
