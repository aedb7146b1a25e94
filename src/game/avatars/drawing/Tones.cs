/*
 * Converts and blends avatar colours; each result is a new colour, and the blends keep the first
 * colour's transparency.
 */
using SkiaSharp;
using Zorvanta.Contract.Avatars;

namespace Zorvanta.Game.Avatars;

static class Tones
{
    public static SKColor ToPaint(this AvatarColor color) => new(color.R, color.G, color.B);

    /// <summary>Returns the colour in the shade: darker, and slightly warmer.</summary>
    public static SKColor Shade(this SKColor color, float depth = 1) =>
        new(Less(color.Red, 0.16f * depth), Less(color.Green, 0.23f * depth), Less(color.Blue, 0.22f * depth), color.Alpha);

    public static SKColor Light(this SKColor color, float share = 0.2f) => color.Mix(SKColors.White, share);

    /// <summary>
    /// Share 0 keeps the colour and 1 gives the other: from 100 to 200, 0.25 gives 125.
    /// </summary>
    public static SKColor Mix(this SKColor color, SKColor other, float share) => new(
        Between(color.Red, other.Red, share), Between(color.Green, other.Green, share), Between(color.Blue, other.Blue, share),
            color.Alpha);

    public static float Brightness(this SKColor color) => (0.3f * color.Red + 0.59f * color.Green + 0.11f * color.Blue) / 255;

    /// <summary>
    /// Stops at 0, so a great depth ends in black.
    /// </summary>
    static byte Less(byte value, float share) => (byte)(value * Math.Max(0, 1 - share));

    static byte Between(byte from, byte to, float share) => (byte)(from + (to - from) * share);
}
