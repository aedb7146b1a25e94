using System.Globalization;

namespace Zorvanta.Contract.Avatars;

public readonly record struct AvatarColor(byte R, byte G, byte B)
{
    public static AvatarColor Parse(string hex)
    {
        uint value = uint.Parse(hex, NumberStyles.HexNumber, CultureInfo.InvariantCulture);
        return new AvatarColor((byte)(value >> 16), (byte)(value >> 8), (byte)value);
    }
}
