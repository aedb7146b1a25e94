using SkiaSharp;

namespace Zorvanta.Game.Ui;

/// <summary>The colours of the game: a billiards room in the evening.</summary>
public static class Palette
{
    // The room, from its darkest corner to the lit cloth.
    public static readonly SKColor Night = new(0xFF07161A);
    public static readonly SKColor Deep = new(0xFF0E262B);
    public static readonly SKColor Slate = new(0xFF163A40);
    public static readonly SKColor Cloth = new(0xFF1F5658);
    public static readonly SKColor Lamp = new(0xFF2E7A74);

    // Wood, for title bars and frames.
    public static readonly SKColor WalnutDark = new(0xFF38201A);
    public static readonly SKColor Walnut = new(0xFF5C3626);
    public static readonly SKColor WalnutLight = new(0xFF7D4C33);

    // Metal, for main buttons and highlights.
    public static readonly SKColor BrassDark = new(0xFFA46F2B);
    public static readonly SKColor Brass = new(0xFFDFA848);
    public static readonly SKColor BrassLight = new(0xFFF6D58A);

    // Text, on dark and on light ground.
    public static readonly SKColor Ivory = new(0xFFF7F0E0);
    public static readonly SKColor Mist = new(0xFFAFC5C0);
    public static readonly SKColor Faint = new(0xFF6F8E8C);
    public static readonly SKColor Ink = new(0xFF2A1B10);

    // Signal colours, such as for success and errors.
    public static readonly SKColor Green = new(0xFF69BE7B);
    public static readonly SKColor Red = new(0xFFD4574A);

    /// <summary>For error messages: a red that is light enough to be read on a dark background.</summary>
    public static readonly SKColor Warning = new(0xFFFF9C8C);

    public static readonly SKColor Blue = new(0xFF63A9D6);

    public static readonly SKColor Shadow = new(0x90000000);
    public static readonly SKColor Veil = new(0xB0050F12);

    /// <summary>A thin line that sets a surface off from the one below it.</summary>
    public static readonly SKColor Edge = new(0x38F7F0E0);
}
