namespace Zorvanta.Game.Equipment;

/// <summary>The size and position of the table on the screen, in UI units.</summary>
public static class TableMeasures
{
    /// <summary>The width of the cloth between the cushions. With it, the frame just fits the narrowest screen.</summary>
    public const float Width = 850;

    public static readonly float UnitsPerCentimetre = Width / TableShape.Width;
    public static readonly float Height = TableShape.Height * UnitsPerCentimetre;
    public static readonly float BallSize = 2 * TableShape.BallRadius * UnitsPerCentimetre;

    /// <summary>The distance from the middle of the table to the outer edge of the frame.</summary>
    public static readonly float HalfOuterWidth = TableShape.Outer.Width / 2 * UnitsPerCentimetre;
    public static readonly float HalfOuterHeight = TableShape.Outer.Height / 2 * UnitsPerCentimetre;

    /// <summary>The distance from the middle of the screen to the middle of the table.</summary>
    public const float Y = -8;
}
