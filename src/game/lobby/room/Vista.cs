using SkiaSharp;

namespace Zorvanta.Game.Lobby;

/// <summary>
/// The perspective of the lobby's room, seen from the end of the table along its length. Places are in centimetres: to the right
/// of the table's middle line, above its cloth, and away from the viewer. On the screen they are in UI units from the middle, y
/// down.
/// </summary>
static class Vista
{
    public const float Focus = 751, EyeHeight = 146, Horizon = -247;

    public static SKPoint See(float right, float up, float away) =>
        new(Focus * right / away, Horizon + Focus * (EyeHeight - up) / away);

    /// <summary>UI units per centimetre at a distance.</summary>
    public static float ScaleAt(float away) => Focus / away;

    /// <summary>The height of a circle on the cloth as seen on the screen, relative to its width.</summary>
    public static float FlatnessAt(float away) => EyeHeight / away;

    /// <summary>
    /// Returns the matrix that lays a picture on the plane of the cloth. Its x axis points to the viewer, its y axis to the left.
    /// </summary>
    /// <param name="middle">The y coordinate of the picture that lies at <paramref name="right"/>.</param>
    /// <param name="farthest">The distance of the picture's left edge.</param>
    public static SKMatrix Lay(float unitsPerCentimetre, float middle, float right, float farthest)
    {
        // away = farthest - x / u, to the right = right + middle - y / u.
        float u = unitsPerCentimetre;
        return new(
            0, -Focus / u, Focus * (right + middle),
            -Horizon / u, 0, Horizon * farthest + Focus * EyeHeight,
            -1 / u, 0, farthest);
    }
}
