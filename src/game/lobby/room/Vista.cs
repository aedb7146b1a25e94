using SkiaSharp;

namespace Zorvanta.Game.Lobby;

/// <summary>
/// How the eye sees the room: from the end of the table, along its length. Places are in centimetres, to the right of the
/// table's middle line, above its cloth and away from the eye; on the screen they are in UI units from its middle, y down.
/// </summary>
static class Vista
{
    public const float Focus = 751, EyeHeight = 146, Horizon = -247;

    public static SKPoint See(float right, float up, float away) =>
        new(Focus * right / away, Horizon + Focus * (EyeHeight - up) / away);

    /// <summary>Units in a centimetre at a distance.</summary>
    public static float ScaleAt(float away) => Focus / away;

    /// <summary>How flat a circle on the cloth looks.</summary>
    public static float FlatnessAt(float away) => EyeHeight / away;

    /// <summary>Lays a picture on the cloth's plane: its x leads towards the eye, its y to the left.</summary>
    /// <param name="middle">The line of the picture that lies at <paramref name="right"/>.</param>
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
