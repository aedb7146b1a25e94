/*
 * Dresses an avatar at random from short lists of component ids and palette indices.
 * Create(string) turns a name into a seed and hands over to the other Create, which starts from
 * AvatarFactory's random avatar, then replaces colours, face, clothes and, by chance, extras. Its
 * local functions share one Random and the avatar, so the order of the draws is part of the
 * result: adding, removing or reordering a draw, or editing a list, changes the avatars that names
 * lead to.
 */
using System.Text;

namespace Zorvanta.Contract.Avatars;

/// <summary>Creates the avatars of house players, from parts of the catalogue that go well together.</summary>
public static class HouseAvatar
{
    // Parts that suit most faces. The more unusual ones are left to the players.
    static readonly string[]
        Heads = ["1", "2", "3", "4", "5", "7", "8", "9", "12", "13", "17", "18", "19"],
        Eyes = ["1", "2", "3", "4", "5", "8", "10", "12", "15", "18", "22", "28", "31", "34", "35"],
        WomanEyes = ["1", "5", "6", "7", "8", "9", "16", "20", "34", "36"],
        Eyebrows = ["1", "2", "3", "4", "7", "8", "11", "18", "21", "23"],
        ManEyebrows = ["1", "2", "6", "8", "11", "14", "16", "17", "18", "21", "24", "27"],
        Noses = ["1", "2", "3", "4", "5", "6", "7", "8", "9", "11", "13", "16", "17", "18", "20"],
        Mouths = ["1", "2", "3", "5", "6", "7", "8", "21", "26", "29", "30", "31"],
        WomanMouths = ["1", "3", "6", "8", "10", "11", "13", "15", "18", "30", "38"],
        ManHair =
        [
            "14", "15", "22", "24", "25", "26", "27", "28", "29", "30", "31", "32", "33", "34", "36", "37", "38", "39", "40",
                "41", "42",
            "43", "44", "45", "54", "55", "57", "58", "59", "60", "64", "65", "67", "68",
        ],
        WomanHair =
        [
            "1", "2", "3", "4", "5", "6", "7", "8", "9", "10", "11", "12", "13", "16", "17", "18", "19", "20", "21", "35", "47",
                "48", "49",
            "50", "52", "53", "56", "62", "63",
        ],
        Beards = ["1", "2", "3", "4", "5", "6", "7", "8", "9", "10", "12", "14", "17", "19", "24", "34"],
        Moustaches = ["1", "2", "4", "5", "6", "12", "15", "17"],
        Hats = ["1", "2", "3", "5", "8", "11", "12", "13", "16", "26", "31", "39", "40"],
        WomanHats = ["1", "5", "6", "7", "8", "11", "12", "15", "19", "21", "26", "39", "40"],
        Glasses = ["1", "2", "4", "5", "7", "8", "9", "10", "16", "19", "20", "22"],
        Jackets = ["1", "3", "4", "5", "6", "7", "8", "9", "11", "12", "13", "26", "27", "35"],
        WomanJackets = ["14", "15", "16", "17", "19", "21", "22", "23", "25", "29", "36"],
        Neckpieces = ["2", "3", "4", "7", "9", "12"],
        WomanNeckpieces = ["3", "4", "6", "7", "9", "13", "14"],
        Earrings = ["1", "2", "3", "4", "5", "7", "8"];

    // Indices into the palettes. A repeated index makes a colour more frequent.
    static readonly int[]
        SkinColors = [0, 1, 2, 2, 3, 4, 7, 8, 9, 10, 10, 11, 11, 12],
        HairColors = [0, 0, 1, 2, 3, 5, 5, 6, 7, 8, 9, 10, 11, 12, 13, 18, 19, 24],
        DarkHairColors = [0, 0, 0, 1, 2, 5, 5, 6, 10, 24],
        EyeColors = [1, 1, 2, 5, 6, 12, 14, 18],
        LipColors = [5, 6, 8, 9, 10, 12, 13, 15, 16],
        ClothesColors = [0, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 14, 15, 16, 17, 18, 20, 21, 22, 23],
        BackgroundColors = [3, 4, 5, 6, 7, 10, 12, 13, 14, 15, 16, 17, 18, 19, 20, 22];

    /// <summary>
    /// Skin whose red value is below this gets its hair from DarkHairColors: 199 does, 200 doesn't.
    /// </summary>
    const int DarkSkin = 200;

    /// <summary>Creates the avatar for a name. The same name gives the same avatar on every machine.</summary>
    public static AvatarProxy Create(string name)
    {
        // This is the FNV-1a hash. string.GetHashCode wouldn't do, as .NET seeds it anew for each
        // process.
        uint seed = 2166136261;
        // The product is meant to overflow and keep its low 32 bits, so this must stay unchecked.
        foreach (byte letter in Encoding.UTF8.GetBytes(name)) seed = (seed ^ letter) * 16777619;
        // The mask clears the top bit, so the cast can't give a negative number. An empty name
        // keeps the start value and gives the seed 18652613.
        return Create(new Random((int)(seed & int.MaxValue)));
    }

    /// <param name="sex"><see cref="Sex.Undefined"/> picks one at random.</param>
    /// <param name="mayWear">Excludes the components for which it returns false.</param>
    public static AvatarProxy Create(Random random, Sex sex = Sex.Undefined, Func<AvatarComponent, bool>? mayWear = null)
    {
        // The lists below follow the sex of the avatar, not the parameter, which may still be
        // Undefined. Whatever isn't replaced below stays as the factory made it.
        var avatar = AvatarFactory.CreateRandomAvatar(random, sex);
        bool isMan = avatar.Sex == Sex.Man;
        avatar.ChangeColorSkin(Color(ColorTypes.SKIN, SkinColors));
        // Needs the skin colour set just before, both to choose the list and as the colour to pick
        // beside.
        avatar.ChangeColorHair(AvatarFactory.PickBeside(
            random, ColorTypes.HAIR, avatar.ColorSkin.R < DarkSkin ? DarkHairColors : HairColors, avatar.ColorSkin));
        Wear(AvatarTypes.HEAD, Heads);
        Wear(AvatarTypes.EYES, isMan ? Eyes : WomanEyes, ColorTypes.EYES, EyeColors);
        Wear(AvatarTypes.EYEBROWS, isMan ? ManEyebrows : Eyebrows);
        Wear(AvatarTypes.NOSE, Noses);
        Wear(AvatarTypes.MOUTH, isMan ? Mouths : WomanMouths, ColorTypes.LIPS, LipColors);
        Wear(AvatarTypes.HAIR, isMan ? ManHair : WomanHair);
        Wear(AvatarTypes.BASE_CLOTHES, Shirts(avatar.Sex), ColorTypes.OBJECTS, ClothesColors);
        // Comes after skin and hair because it reads both colours. Only the colour changes here,
        // so mayWear isn't asked.
        avatar.ChangeComponentColor(AvatarTypes.BACKGROUND, AvatarFactory.PickBeside(
            random, ColorTypes.BACKGROUND, BackgroundColors, avatar.ColorSkin, avatar.ColorHair));
        // Women's avatars skip this draw altogether. Beard and moustache are drawn independently,
        // so about 10 in 100 men get both.
        if (isMan && Happens(0.42)) Wear(AvatarTypes.BEARD, Beards);
        if (isMan && Happens(0.25)) Wear(AvatarTypes.MOUSTACHE, Moustaches);
        if (Happens(0.35)) Wear(AvatarTypes.TOP_CLOTHES, isMan ? Jackets : WomanJackets, ColorTypes.OBJECTS, ClothesColors);
        if (Happens(0.24)) Wear(AvatarTypes.HEADPIECE, isMan ? Hats : WomanHats, ColorTypes.OBJECTS, ClothesColors);
        if (Happens(0.3)) Wear(AvatarTypes.GLASSES, Glasses, ColorTypes.OBJECTS, ClothesColors);
        if (Happens(0.2)) Wear(AvatarTypes.NECKPIECE, isMan ? Neckpieces : WomanNeckpieces, ColorTypes.OBJECTS, ClothesColors);
        if (!isMan && Happens(0.4)) Wear(AvatarTypes.EARRINGS, Earrings, ColorTypes.OBJECTS, ClothesColors);
        // Freckles and wrinkles.
        if (Happens(0.18)) Wear(AvatarTypes.CHEEKBONES, ["5", "9"]);
        // Without a palette, Wear leaves the colour alone.
        if (Happens(0.18)) Wear(AvatarTypes.FOREHEAD, ["2"]);
        return avatar;

        // NextDouble is at least 0 and below 1, so 0 never happens and 1 always does.
        bool Happens(double chance) => random.NextDouble() < chance;

        // Picks a place in the list, then the palette colour at that index. SkinColors has 14
        // entries with 2 among them twice, so that colour comes up 2 times in 14.
        AvatarColor Color(string colorType, int[] places) =>
            AvatarConfiguration.GetColors(colorType)[places[random.Next(places.Length)]];

        // A caller that passes colorType must pass places too.
        void Wear(string type, string[] ids, string? colorType = null, int[]? places = null)
        {
            // The check sees a component made of type and id only, before any colour is chosen.
            if (mayWear != null) ids = [.. ids.Where(id => mayWear(new AvatarComponent(type, id)))];
            // If mayWear leaves nothing, the avatar keeps what it has of this type, and no number
            // is drawn.
            if (ids.Length > 0) avatar.ChangeComponent(new AvatarComponent(type, ids[random.Next(ids.Length)]));
            // Runs even if no component was chosen, and after the change, so that the colour goes
            // to the new component.
            if (colorType != null) avatar.ChangeComponentColor(type, Color(colorType, places!));
        }
    }

    /// <summary>
    /// Shirts come from the catalogue instead of a fixed list, so a change to its products or their
    /// order also changes the avatars of names. The category must exist.
    /// </summary>
    static string[] Shirts(Sex sex) =>
    [
        .. AvatarConfiguration.FindCategory(AvatarTypes.BASE_CLOTHES)!.Products
            .Where(shirt => shirt.Suits(sex)).Select(shirt => shirt.Id),
    ];
}
