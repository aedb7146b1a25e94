using System.Globalization;

namespace Zorvanta.Contract.Avatars;

public readonly record struct AvatarColor(byte R, byte G, byte B)
{
    /// <summary>Whether one sees where the one ends and the other begins.</summary>
    public bool StandsOutFrom(AvatarColor other)
    {
        // The eye tells dark colours apart that are close to each other.
        int distance = Math.Abs(R - other.R) + Math.Abs(G - other.G) + Math.Abs(B - other.B);
        return distance >= Math.Min(130, Math.Max(R + G + B, other.R + other.G + other.B) / 2);
    }

    public static AvatarColor Parse(string hex)
    {
        uint value = uint.Parse(hex, NumberStyles.HexNumber, CultureInfo.InvariantCulture);
        return new AvatarColor((byte)(value >> 16), (byte)(value >> 8), (byte)value);
    }
}
