using SkiaSharp;

namespace Zorvanta.Game.Equipment;

/// <summary>How a table looks. All tables have the same measures.</summary>
public sealed record TableDesign(string Name, Func<string> Title, SKColor Cloth, Material Frame)
{
    /// <summary>Metal or inlay: the line between wood and cushion, the bands, the corner plates.</summary>
    public SKColor Trim { get; init; } = new(0xC8, 0xA2, 0x5A);

    public SKColor Sights { get; init; } = new(0xF2, 0xEA, 0xD8);
    public bool HasRoundSights { get; init; }
    public bool HasCornerPlates { get; init; }
    public RailBand Band { get; init; }

    /// <summary>A pattern in the cloth, laid over its colour with <see cref="ClothTextureStrength"/>.</summary>
    public Material? ClothTexture { get; init; }

    public float ClothTextureStrength { get; init; } = 0.25f;
    public ClothMotif Motif { get; init; }
    public SKColor MotifColour { get; init; } = SKColors.White.WithAlpha(26);

    /// <summary>The lining of the pockets.</summary>
    public SKColor Leather { get; init; } = new(0x2A, 0x20, 0x1A);

    /// <summary>The shadow round the table, or the light that it sheds.</summary>
    public SKColor Surround { get; init; } = SKColors.Black;
}
