using SkiaSharp;
using static Zorvanta.Game.Ui.Shade;

namespace Zorvanta.Game.Equipment;

/// <summary>The floor that a table stands on.</summary>
/// <param name="Lamp">The colour of the light around the table.</param>
public sealed record RoomDesign(string Name, Material Floor, SKColor Lamp)
{
    public static readonly IReadOnlyList<RoomDesign> All =
    [
        new(GameBackgroundDesignResolver.BLUE_BG_INDEX, Of(MaterialKind.Fabric, 0x24405E, 0x1B3048, 0x6E93B5), Hex(0x8FC1F0)),
        new(GameBackgroundDesignResolver.BROWN_BG_INDEX, Of(MaterialKind.Fabric, 0x5A4030, 0x432E22, 0xB8946A), Hex(0xF2D2A0)),
        new(GameBackgroundDesignResolver.DARK_BG_INDEX, Of(MaterialKind.Wallpaper, 0x23222B, 0x191820, 0x7A728C), Hex(0xB6AEE0)),
        new(GameBackgroundDesignResolver.WOOD_BG_INDEX, Of(MaterialKind.Planks, 0x6A4A30, 0x8A6340, 0x3A2414), Hex(0xFFDCA8)),
        new(GameBackgroundDesignResolver.NEON_BG_INDEX, Of(MaterialKind.Tiles, 0x10142C, 0x181E40, 0x5AE6F0), Hex(0x7A6CFF)),
        new(GameBackgroundDesignResolver.ROCK_BG_INDEX, Of(MaterialKind.Basalt, 0x3A3432, 0x4E4642, 0xB8401A), Hex(0xFF9A5A)),
        new(GameBackgroundDesignResolver.ICE_BG_INDEX, Of(MaterialKind.Ice, 0x2E6C98, 0x4C92BE, 0xD8F4FF), Hex(0xC8F0FF)),
    ];

    /// <summary>Returns a room by its name, or the first one if the name is unknown.</summary>
    public static RoomDesign Find(string name) => All.FirstOrDefault(design => design.Name == name) ?? All[0];

    static Material Of(MaterialKind kind, uint first, uint second, uint accent) =>
        new(kind, Hex(first), Hex(second), Hex(accent));
}
