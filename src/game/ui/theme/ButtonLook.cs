using SkiaSharp;

namespace Zorvanta.Game.Ui;

/// <summary>
/// The colours of a kind of button: the top and bottom of its face, the foot below the face, the text and the border.
/// </summary>
public sealed record ButtonLook(SKColor Top, SKColor Bottom, SKColor Foot, SKColor Text, SKColor Border)
{
    /// <summary>For what the player most likely wants. A screen has only one.</summary>
    public static readonly ButtonLook Primary = new(
        Palette.BrassLight, Palette.Brass, Palette.BrassDark, Palette.Ink, new(0x60FFFFFF));

    public static readonly ButtonLook Secondary = new(
        Palette.Lamp, new(0xFF256560), new(0xFF123B3C), Palette.Ivory, new(0x30FFFFFF));

    /// <summary>For less important choices, such as cancelling, which shouldn't attract attention.</summary>
    public static readonly ButtonLook Quiet = new(
        new(0x18FFFFFF), new(0x0CFFFFFF), SKColors.Transparent, Palette.Ivory, Palette.Edge);

    /// <summary>For what can't be undone.</summary>
    public static readonly ButtonLook Danger = new(
        new(0xFFE06F5F), new(0xFFC44638), new(0xFF7F271F), Palette.Ivory, new(0x40FFFFFF));
}
