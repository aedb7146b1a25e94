using SkiaSharp;
using static Zorvanta.Game.Ui.Shade;

namespace Zorvanta.Game.Lobby;

/// <summary>
/// The perspective of a venue's room, seen from its door. Places are in centimetres: x from the middle, y up from the floor, z
/// away from the viewer. The picture is 600 units high and of any width, with x from the middle and y down from the top.
/// </summary>
static class RoomSpace
{
    public const float PictureHeight = 600;

    /// <summary>The distance of the wall, and how far up and to the sides it can be visible on any screen.</summary>
    public const float Wall = 640, WallHeight = 340, WallReach = 900;

    const float Focus = 640, Horizon = 96, EyeHeight = 232;

    /// <summary>Units per centimetre at a distance.</summary>
    public static float ScaleAt(float z) => Focus / z;

    public static SKPoint Project(float x, float y, float z) => new(ScaleAt(z) * x, Horizon + ScaleAt(z) * (EyeHeight - y));

    /// <summary>Maps x and z on a horizontal plane to the picture.</summary>
    public static SKMatrix Level(float y) => new(Focus, 0, 0, 0, Horizon, Focus * (EyeHeight - y), 0, 1, 0);

    /// <summary>Maps x and y on a plane that faces the viewer to the picture.</summary>
    public static SKMatrix Upright(float z) =>
        new(ScaleAt(z), 0, 0, 0, -ScaleAt(z), Horizon + ScaleAt(z) * EyeHeight, 0, 0, 1);

    /// <summary>
    /// Creates the paint for a round object between two x coordinates, lit from the left and dark at its sides.
    /// </summary>
    public static SKPaint Round(float left, float right, SKColor colour) => Fill(Linear(new(left, 0), new(right, 0),
        (0, colour.Darker(0.45f)), (0.35f, colour.Lighter(0.28f)), (1, colour.Darker(0.5f))));
}
