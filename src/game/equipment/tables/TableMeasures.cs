namespace Zorvanta.Game.Equipment;

/// <summary>How big the table is on the screen, and where it stands, in UI units.</summary>
public static class TableMeasures
{
    /// <summary>The width of the cloth between the cushions: the frame then just fits the narrowest screen.</summary>
    public const float Width = 850;

    public static readonly float UnitsPerCentimetre = Width / TableShape.Width;
    public static readonly float Height = TableShape.Height * UnitsPerCentimetre;
    public static readonly float BallSize = 2 * TableShape.BallRadius * UnitsPerCentimetre;

    /// <summary>The frame's outer edge, from the middle of the table.</summary>
    public static readonly float HalfOuterWidth = TableShape.Outer.Width / 2 * UnitsPerCentimetre;
    public static readonly float HalfOuterHeight = TableShape.Outer.Height / 2 * UnitsPerCentimetre;

    /// <summary>The middle of the table, from the middle of the screen.</summary>
    public const float Y = -8;
}
