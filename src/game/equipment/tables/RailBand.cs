namespace Zorvanta.Game.Equipment;

/// <summary>The ornament that runs along the frame, between the sights.</summary>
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
