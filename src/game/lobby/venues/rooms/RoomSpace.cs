using SkiaSharp;
using static Zorvanta.Game.Ui.Shade;

namespace Zorvanta.Game.Lobby;

/// <summary>
/// A room as one sees it from its door, in centimetres: x from its middle, y up from the floor, z away from the eye. Its picture
/// is 600 units high and as wide as one likes, with x from the middle and y down from the top.
/// </summary>
static class RoomSpace
{
    public const float PictureHeight = 600;

    /// <summary>How far away the wall is, and how much of it any screen can show.</summary>
    public const float Wall = 640, WallHeight = 340, WallReach = 900;

    const float Focus = 640, Horizon = 96, EyeHeight = 232;

    /// <summary>Units for each centimetre at a distance.</summary>
    public static float ScaleAt(float z) => Focus / z;

    public static SKPoint Project(float x, float y, float z) => new(ScaleAt(z) * x, Horizon + ScaleAt(z) * (EyeHeight - y));

    /// <summary>From x and z on a level plane to the picture.</summary>
    public static SKMatrix Level(float y) => new(Focus, 0, 0, 0, Horizon, Focus * (EyeHeight - y), 0, 1, 0);

    /// <summary>From x and y on a plane that faces the eye to the picture.</summary>
    public static SKMatrix Upright(float z) =>
        new(ScaleAt(z), 0, 0, 0, -ScaleAt(z), Horizon + ScaleAt(z) * EyeHeight, 0, 0, 1);

    /// <summary>For something round that stands between two places: lit from the left, dark at its sides.</summary>
    public static SKPaint Round(float left, float right, SKColor colour) => Fill(Linear(new(left, 0), new(right, 0),
        (0, colour.Darker(0.45f)), (0.35f, colour.Lighter(0.28f)), (1, colour.Darker(0.5f))));
}
