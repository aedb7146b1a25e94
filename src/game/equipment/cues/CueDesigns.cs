/*
 * Describes the look of each cue as data and finds it by name. All is built once, when the class
 * is initialised, from finishes made by Of, and Find scans it in order with an exact,
 * case-sensitive comparison. Thus "cfire" gives the fourth entry, while "CFire" or null matches
 * nothing and falls back to "cclassic". ActiveDesigns calls Find with the name of the active cue,
 * TablePictures walks All and appends each name to its picture prefixes, and TransHelper uses the
 * names as keys, so renaming a cue affects its lookup, pictures and title together.
 */
using static Zorvanta.Game.Equipment.CuePattern;
using static Zorvanta.Game.Ui.Shade;
using Titles = Zorvanta.Game.Ui.Trans.SecondaryDesign;

namespace Zorvanta.Game.Equipment;

/// <summary>The cues that a player can own. Their names are those in the shop's catalogue.</summary>
public static class CueDesigns
{
    /// <summary>
    /// Static fields are initialised from top to bottom, and All copies this value and the three
    /// below while it is being built. They must therefore stay above All, or the cues would receive
    /// default values instead of these finishes.
    /// </summary>
    static readonly CueFinish Maple = Of(Grain, 0xE8C88F, 0xD6AE6E, 0xC4965A);
    /// <summary>
    /// Shared by the shafts of "cskull", "cdiamond", "cblueluxe" and "cgreenenvy", so a change of
    /// colour here alters all four.
    /// </summary>
    static readonly CueFinish DarkShaft = Of(Grain, 0x2A2A30, 0x3A3A42, 0x1A1A1E);
    /// <summary>
    /// Serves only as a grip, between a forearm and a butt that carry the decoration, as in
    /// "cskull" and "czebra".
    /// </summary>
    static readonly CueFinish Ebony = Of(Plain, 0x1C1A1C, 0x2A272A, 0x000000);
    /// <summary>
    /// The grip of "cclassic" and "crhombus"; its ground is light and its figure dark, the reverse
    /// of most other wound grips here.
    /// </summary>
    static readonly CueFinish Linen = Of(Wound, 0xDAD3C4, 0x3A3632, 0x8C867A);

    /// <summary>
    /// The first entry is also the fallback of Find, so reordering can change what an unknown name
    /// shows. Names must be unique, also among the tables, because TransHelper puts both in one
    /// dictionary and a duplicate key throws. The four finishes go from tip to butt: shaft,
    /// forearm, grip, butt. Properties left out keep the defaults of CueDesign: "cskull" sets only
    /// Rings, so its tip stays 0x3C6FA8. Titles are lambdas, so the text is read when a title is
    /// requested, not when this list is built.
    /// </summary>
    public static readonly IReadOnlyList<CueDesign> All =
    [
        new("cclassic", () => Titles.C_CLASSIC, Maple, Of(Points, 0x7A3B1C, 0xE8C88F, 0x2A1208), Linen,
            Of(Grain, 0x7A3B1C, 0x5A2A14, 0x3A1A0C)),
        new("cbasic", () => Titles.C_BASIC, Maple, Of(Grain, 0xC08A4C, 0xA8743C, 0x8A5C2C), Of(Plain, 0x2E5E8C, 0, 0),
            Of(Grain, 0xC08A4C, 0xA8743C, 0x8A5C2C)),
        new("cskull", () => Titles.C_SKULL, DarkShaft, Of(Skulls, 0x1E1C20, 0xEDE6D6, 0xB5202A), Ebony,
            Of(Skulls, 0x1E1C20, 0xEDE6D6, 0xB5202A))
        {
            Rings = Hex(0xB9BCC2),
        },
        new("cfire", () => Titles.C_FIRE, Maple, Of(Flames, 0x2A0C08, 0xF0641E, 0xFFD04A), Of(Wound, 0x201010, 0xB83214, 0),
            Of(Flames, 0x2A0C08, 0xF0641E, 0xFFD04A)),
        new("cgreenwand", () => Titles.C_GREEN_WAND, Of(Bark, 0x6E8A4A, 0x4A6A30, 0x8CB060),
            Of(Bark, 0x4E7036, 0x345024, 0x9CC46A), Of(Twist, 0x2F5A2C, 0xA8D878, 0), Of(Bark, 0x4E7036, 0x345024, 0x9CC46A))
        {
            Shape = CueShape.Wand, Rings = Hex(0xC8E29A), Tip = Hex(0xB8F07A),
        },
        new("crhombus", () => Titles.C_RHOMBUS, Maple, Of(Rhombi, 0x1E3C5A, 0xF0D9A0, 0xC8442E), Linen,
            Of(Rhombi, 0x1E3C5A, 0xF0D9A0, 0xC8442E)),
        new("cpowerchrystal", () => Titles.C_POWER_CHRYSTAL, Of(Crystal, 0xBFE6F5, 0x7CC3E6, 0xFFFFFF),
            Of(Crystal, 0x5A4AB8, 0x8A7AF0, 0xE0DAFF), Ebony, Of(Crystal, 0x5A4AB8, 0x8A7AF0, 0xE0DAFF))
        {
            Rings = Hex(0xE8F4FF),
        },
        new("ccandyrainbow", () => Titles.C_CANDY_RAINBOW, Of(Twist, 0xFFF4F6, 0xF27AA8, 0), Of(Twist, 0xFFFFFF, 0xE8436E, 0),
            Of(Rings, 0xF9C22E, 0x3FB8AF, 0xE8436E), Of(Twist, 0xFFFFFF, 0x4A9CE0, 0))
        {
            Rings = Hex(0xFFFFFF), Tip = Hex(0xE8436E),
        },
        new("cdiamond", () => Titles.C_DIAMOND, DarkShaft, Of(Rhombi, 0x14161C, 0xDDEBF5, 0x8FB6D0),
            Of(Wound, 0x1C2028, 0x8FA6B8, 0), Of(Crystal, 0x9CB8CC, 0xDDEBF5, 0xFFFFFF))
        {
            Rings = Hex(0xE4EEF5),
        },
        new("ccheetah", () => Titles.C_CHEETAH, Maple, Of(Spots, 0xE0A24A, 0x2A1A0E, 0xB87830), Ebony,
            Of(Spots, 0xE0A24A, 0x2A1A0E, 0xB87830)),
        new("cblueluxe", () => Titles.C_BLUE_LUXE, DarkShaft, Of(Points, 0x123A7A, 0xD9B45A, 0x0A1E44),
            Of(Wound, 0x0E2244, 0x4A78C0, 0), Of(Rings, 0x123A7A, 0xD9B45A, 0x0A1E44))
        {
            Rings = Hex(0xE6C672),
        },
        new("cstandard", () => Titles.C_STANDARD, Maple, Of(Points, 0x1C1A1C, 0xF4EFE2, 0xA02A24),
            Of(Wound, 0x2A2624, 0x8A3A30, 0), Of(Rhombi, 0x1C1A1C, 0xF4EFE2, 0xA02A24))
        {
            Rings = Hex(0xE2E4E8),
        },
        new("cmoonstaff", () => Titles.C_MOON_STAFF, Of(Bark, 0xB8B4C8, 0x9490AC, 0xDCD8EC),
            Of(Moons, 0x22244A, 0xF0E6B0, 0x8A90D0), Of(Twist, 0x1A1C3A, 0x8A90D0, 0), Of(Moons, 0x22244A, 0xF0E6B0, 0x8A90D0))
        {
            Shape = CueShape.Staff, Rings = Hex(0xDCE0F5), Tip = Hex(0xF0E6B0),
        },
        new("charlequin", () => Titles.C_HARLEQUIN, Maple, Of(Harlequin, 0xB8242E, 0x1C1A24, 0xF2C230), Ebony,
            Of(Harlequin, 0xB8242E, 0x1C1A24, 0xF2C230)),
        new("ccamo", () => Titles.C_CAMO, Of(Grain, 0x8A8258, 0x746C46, 0x5E5838), Of(Camouflage, 0x6B7040, 0x3A4426, 0xA89C68),
            Of(Wound, 0x2C301E, 0x5A6238, 0), Of(Camouflage, 0x6B7040, 0x3A4426, 0xA89C68))
        {
            Rings = Hex(0x4A4A3C),
        },
        new("csakurabloom", () => Titles.C_SAKURA_BLOOM, Maple, Of(Blossom, 0x4A2430, 0xF8B8CC, 0xFFE9A0),
            Of(Wound, 0xF3DCE2, 0xC87890, 0), Of(Blossom, 0xF6D3DC, 0xE0708C, 0xFFF2B0))
        {
            Rings = Hex(0xF0C8D2),
        },
        new("cwhitewizard", () => Titles.C_WHITE_WIZARD, Of(Grain, 0xF0EDE6, 0xDDD8CE, 0xFFFFFF),
            Of(Runes, 0xEDE9E0, 0x4AA8FF, 0x1A5EB8), Of(Twist, 0xF6F4F0, 0xC8A84E, 0), Of(Runes, 0xEDE9E0, 0x4AA8FF, 0x1A5EB8))
        {
            Shape = CueShape.Staff, Rings = Hex(0xD8B450), Tip = Hex(0x9CD0FF),
        },
        new("cwoodmix", () => Titles.C_WOOD_MIX, Maple, Of(Marquetry, 0x3A2014, 0xE0B878, 0x9A4A24),
            Of(Grain, 0x4A2A1A, 0x5E3824, 0x2E180E), Of(Marquetry, 0x3A2014, 0xE0B878, 0x9A4A24))
        {
            Rings = Hex(0xD0A050),
        },
        new("celderwand", () => Titles.C_ELDER_WAND, Of(Bark, 0x6A5440, 0x4E3C2C, 0x8A705A),
            Of(Runes, 0x3E2E22, 0x58F0C0, 0xD8FFF0),
            Of(Bark, 0x3A2C20, 0x261C14, 0x5A4636), Of(Runes, 0x3E2E22, 0x58F0C0, 0xD8FFF0))
        {
            Shape = CueShape.Wand, Rings = Hex(0xB8A078), Tip = Hex(0x9CFFE0),
        },
        new("czebra", () => Titles.C_ZEBRA, Of(Grain, 0xF0ECE4, 0xDCD6CC, 0xC4BEB2), Of(Zebra, 0xF4F1EA, 0x16141A, 0), Ebony,
            Of(Zebra, 0xF4F1EA, 0x16141A, 0)),
        new("clasersword", () => Titles.C_LASER_SWORD, Of(Plain, 0xEFFFF4, 0x3CF08A, 0x3CF08A),
            Of(Rings, 0x8C929A, 0x3A3E46, 0xD8DCE2),
            Of(Rings, 0x22252B, 0x6A7078, 0x111317), Of(Rings, 0x9AA0A8, 0x3A3E46, 0xC8442E))
        {
            Shape = CueShape.Blade, Rings = Hex(0xC8CDD4),
        },
        new("cgreenenvy", () => Titles.C_GREEN_ENVY, DarkShaft, Of(Points, 0x0E4A34, 0x8CE6B0, 0x072A1E),
            Of(Wound, 0x0A2A20, 0x3FA878, 0), Of(Rhombi, 0x0E4A34, 0x8CE6B0, 0xD9C46A))
        {
            Rings = Hex(0xD9C46A),
        },
        new("cpencil", () => Titles.C_PENCIL, Of(Plain, 0xF5B921, 0xE0941A, 0), Of(Plain, 0xF5B921, 0xE0941A, 0),
            Of(Plain, 0xF5B921, 0xE0941A, 0), Of(Plain, 0xE8808C, 0xD0606E, 0))
        {
            Shape = CueShape.Pencil, Rings = Hex(0xC4C8CC), Tip = Hex(0x2E2C30),
        },
    ];

    /// <summary>Returns a design by its name, or the first one if a newer server sends an unknown name.</summary>
    public static CueDesign Find(string name) => All.FirstOrDefault(design => design.Name == name) ?? All[0];

    /// <summary>
    /// The three colours share one type, so the compiler accepts them in a wrong order: ground
    /// comes first, then figure, then accent. An accent of 0 is converted like any other number,
    /// not treated as missing. Inside Of(...), Rings means the pattern, whereas in an object
    /// initialiser it is the colour property of CueDesign.
    /// </summary>
    static CueFinish Of(CuePattern pattern, uint ground, uint figure, uint accent) =>
        new(pattern, Hex(ground), Hex(figure), Hex(accent));
}
