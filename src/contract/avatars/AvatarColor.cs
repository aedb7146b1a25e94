using System.Globalization;

namespace Zorvanta.Contract.Avatars;

public readonly record struct AvatarColor(byte R, byte G, byte B)
{
    /// <summary>Whether the two colours can be told apart where they touch.</summary>
    public bool StandsOutFrom(AvatarColor other)
    {
        // Dark colours need less difference than light ones.
        int distance = Math.Abs(R - other.R) + Math.Abs(G - other.G) + Math.Abs(B - other.B);
        return distance >= Math.Min(130, Math.Max(R + G + B, other.R + other.G + other.B) / 2);
    }

    public static AvatarColor Parse(string hex)
    {
        uint value = uint.Parse(hex, NumberStyles.HexNumber, CultureInfo.InvariantCulture);
        return new AvatarColor((byte)(value >> 16), (byte)(value >> 8), (byte)value);
    }
}
