using SkiaSharp;

namespace Zorvanta.Game.Equipment;

/// <summary>The look of a table. All tables have the same size.</summary>
public sealed record TableDesign(string Name, Func<string> Title, SKColor Cloth, Material Frame)
{
    /// <summary>
    /// The colour of metal parts and inlays: the line between frame and cushions, the bands, and the corner plates.
    /// </summary>
    public SKColor Trim { get; init; } = new(0xC8, 0xA2, 0x5A);

    public SKColor Sights { get; init; } = new(0xF2, 0xEA, 0xD8);
    public bool HasRoundSights { get; init; }
    public bool HasCornerPlates { get; init; }
    public RailBand Band { get; init; }

    /// <summary>
    /// A pattern that is laid over the colour of the cloth, as strongly as <see cref="ClothTextureStrength"/> says.
    /// </summary>
    public Material? ClothTexture { get; init; }

    public float ClothTextureStrength { get; init; } = 0.25f;
    public ClothMotif Motif { get; init; }
    public SKColor MotifColour { get; init; } = SKColors.White.WithAlpha(26);

    /// <summary>The colour of the leather in the pockets.</summary>
    public SKColor Leather { get; init; } = new(0x2A, 0x20, 0x1A);

    /// <summary>The colour of the table's shadow, or of the light that it emits.</summary>
    public SKColor Surround { get; init; } = SKColors.Black;
}
