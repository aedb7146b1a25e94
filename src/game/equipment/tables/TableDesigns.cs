/*
 * Holds the fixed catalogue of tables and looks one up by name. The entries are plain data: Of
 * bundles a kind of surface with three colours into the frame's material or the cloth's texture,
 * and RailPainter reads trim, sights, plates and band when it paints. Building the list compiles
 * no shader, since that waits until ToShader is called on a material. Find compares names exactly,
 * including their case, and answers null or an unknown name with the first entry, so a renamed
 * design silently turns into that one for whoever still uses the old name.
 */
using static Zorvanta.Game.Equipment.MaterialKind;
using static Zorvanta.Game.Ui.Shade;
using Titles = Zorvanta.Game.Ui.Trans.Design;

namespace Zorvanta.Game.Equipment;

/// <summary>The tables that a player can own. Their names are those in the shop's catalogue.</summary>
public static class TableDesigns
{
    /// <summary>
    /// The first entry is also the fallback of Find, so it has to stay in front and the list must
    /// not be empty. Names must be unique, as Find would never reach a later duplicate. Titles are
    /// functions, so that the text is read when it is asked for and not when the list is built.
    /// Properties that an entry leaves out keep the defaults of TableDesign: bclassicgreen sets
    /// none and so has diamond-shaped sights, no band and no corner plates. WithAlpha takes 0 to
    /// 255, so 54 makes a motif colour about 21 % opaque.
    /// </summary>
    public static readonly IReadOnlyList<TableDesign> All =
    [
        new("bclassicgreen", () => Titles.B_CLASSIC_GREEN_TITLE, Hex(0x1B7A4B), Of(Wood, 0x6B3318, 0x8E4A22, 0x30140A)),

        new("bclassicred", () => Titles.B_CLASSIC_RED_TITLE, Hex(0x9B2130), Of(Wood, 0x3B2318, 0x553423, 0x1A0E09))
        {
            Trim = Hex(0xD0A050), HasRoundSights = true, Band = RailBand.DoubleLine,
        },
        new("bclassicblue", () => Titles.B_CLASSIC_BLUE_TITLE, Hex(0x1D69A8), Of(Wood, 0xA8713A, 0xC68E52, 0x6A4220))
        {
            Trim = Hex(0xC2C9D2), Sights = Hex(0x2B1B10), HasCornerPlates = true, Motif = ClothMotif.Crown,
            MotifColour = Hex(0xEAF4FF).WithAlpha(54),
        },
        new("bmarble", () => Titles.B_MARBLE_TITLE, Hex(0x2B6E72), Of(Marble, 0xE9E6E0, 0xCFCBC6, 0x87827E))
        {
            Trim = Hex(0xCFA75B), Sights = Hex(0xB8893B), HasCornerPlates = true, Leather = Hex(0x3A2A1E),
            Motif = ClothMotif.Border, MotifColour = Hex(0xFFE2A8).WithAlpha(96),
        },
        new("belegant", () => Titles.B_ELEGANT, Hex(0x74527F), Of(Lacquer, 0x121014, 0x221D26, 0x000000))
        {
            Trim = Hex(0xD9B878), Sights = Hex(0xE8CF98), Band = RailBand.DoubleLine, Motif = ClothMotif.Damask,
            MotifColour = Hex(0x2A1836).WithAlpha(58),
        },
        new("bneon", () => Titles.NEON_TITLE, Hex(0x15224A), Of(Lacquer, 0x0D1020, 0x171C36, 0x000000))
        {
            Trim = Hex(0x7BF6FA), Sights = Hex(0xFF5FD2), HasRoundSights = true, Band = RailBand.Tube,
            Motif = ClothMotif.Sunset, MotifColour = Hex(0x7BF6FA).WithAlpha(74), Surround = Hex(0x7BF6FA),
        },
        new("belvish", () => Titles.ELVISH_TITLE, Hex(0x2F7F5F), Of(Wood, 0x4E5A44, 0x6A7658, 0x2C3626))
        {
            Trim = Hex(0xE6DFA0), Sights = Hex(0xD9F2DF), Band = RailBand.Vine, Motif = ClothMotif.Wreath,
            MotifColour = Hex(0xEEFFC8).WithAlpha(62),
        },
        new("burban", () => Titles.B_URBAN_TITLE, Hex(0x5A6470), Of(Concrete, 0x8D8C88, 0xAAA8A2, 0x5C5B58))
        {
            Trim = Hex(0xF2B81F), Sights = Hex(0x2A2A2C), HasRoundSights = true, Band = RailBand.Hazard,
            Motif = ClothMotif.Street, MotifColour = Hex(0xF5E9C4).WithAlpha(46),
        },
        new("bpirate", () => Titles.B_PIRATE_TITLE, Hex(0x8A6B42), Of(Planks, 0x4A3424, 0x6B4D33, 0x22150C))
        {
            Trim = Hex(0xB08A44), Sights = Hex(0xD9B25E), HasRoundSights = true, HasCornerPlates = true, Band = RailBand.Rope,
            ClothTexture = Of(Lacquer, 0x5A4022, 0xC09A62, 0), ClothTextureStrength = 0.35f,
            Motif = ClothMotif.Chart, MotifColour = Hex(0x2E1C0C).WithAlpha(92),
        },
        new("btribal", () => Titles.B_TRIBAL_TITLE, Hex(0xA85A2A), Of(Wood, 0x4B2417, 0x63301D, 0x26110A))
        {
            Trim = Hex(0xE9C27A), Sights = Hex(0xF3E3BF), Band = RailBand.Zigzag,
            Motif = ClothMotif.Sun, MotifColour = Hex(0x3A170A).WithAlpha(80),
        },
        new("bminimalorange", () => Titles.B_MININAL_ORANGE_TITLE, Hex(0xE07A2C), Of(Lacquer, 0xF1EEE9, 0xE2DED7, 0xFFFFFF))
        {
            Trim = Hex(0xCFCAC2), Sights = Hex(0xE07A2C), HasRoundSights = true, Leather = Hex(0x3B3836),
            Motif = ClothMotif.Disc, MotifColour = Hex(0xFFF6EA).WithAlpha(50),
        },
        new("blava", () => Titles.B_LAVA, Hex(0x5B2420), Of(Basalt, 0x2A2422, 0x3D3431, 0xFF5A14))
        {
            Trim = Hex(0x6A3A28), Sights = Hex(0xFFB35A), ClothTexture = Of(Basalt, 0x4A1C1A, 0x6E2A22, 0xFF6A1E),
            ClothTextureStrength = 0.5f, Surround = Hex(0xFC2401),
        },
        new("bice", () => Titles.B_ICE, Hex(0x4C9CCB), Of(Ice, 0xA9D8EE, 0xD8F1FB, 0xFFFFFF))
        {
            Trim = Hex(0xF2FBFF), Sights = Hex(0x1C5C8C), ClothTexture = Of(Ice, 0x3F8FC2, 0x63AFD8, 0xF2FCFF),
            ClothTextureStrength = 0.16f, Motif = ClothMotif.Snowflake, MotifColour = Hex(0xF4FCFF).WithAlpha(74),
            Leather = Hex(0x163B58), Surround = Hex(0x0002FF),
        },
        new("bgalaxy", () => Titles.B_GALAXY_TITLE, Hex(0x3B2A78), Of(Night, 0x0B0A1E, 0x2C1B5A, 0xC04AA8))
        {
            Trim = Hex(0x9C8CE0), Sights = Hex(0xF6E7A8), ClothTexture = Of(Night, 0x2C2168, 0x5A3AA0, 0xC85AC0),
            ClothTextureStrength = 0.5f, Motif = ClothMotif.Constellations, MotifColour = Hex(0xFFF2C0).WithAlpha(96),
        },
        new("borientnights", () => Titles.B_ORIENT_NIGHTS_TITLE, Hex(0x1F4F7E), Of(Wood, 0x5A1420, 0x7A1E2A, 0x2C080E))
        {
            Trim = Hex(0xE3B65C), Sights = Hex(0xF4D48A), HasCornerPlates = true, Band = RailBand.Lattice,
            Motif = ClothMotif.Rosette, MotifColour = Hex(0xF4D48A).WithAlpha(84),
        },
    ];

    /// <summary>Returns a design by its name, or the first one if a newer server sends an unknown name.</summary>
    public static TableDesign Find(string name) => All.FirstOrDefault(design => design.Name == name) ?? All[0];

    /// <summary>
    /// The order of the colours matters, because each pattern in Material gives them their own
    /// roles. The first two are usually blended into the ground, while the accent draws details
    /// such as the veins of Marble or the hot cracks of Basalt. Lacquer reads only the first two,
    /// so its accent has no visible effect and the cloth of bpirate can pass 0 for it.
    /// </summary>
    static Material Of(MaterialKind kind, uint first, uint second, uint accent) =>
        new(kind, Hex(first), Hex(second), Hex(accent));
}
