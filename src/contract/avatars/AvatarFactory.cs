using Zorvanta.Contract.Players;

namespace Zorvanta.Contract.Avatars;

/// <summary>Creates avatars for new players, and repairs avatars that wear something unknown.</summary>
public static class AvatarFactory
{
    // What new players may wear, all of it free. The first of each category is also the default.
    static readonly Dictionary<string, string[]> ManWardrobe = new()
    {
        [AvatarTypes.HAIR] = ["33", "27"],
        [AvatarTypes.EYES] = ["8", "5"],
        [AvatarTypes.EYEBROWS] = ["21", "23"],
        [AvatarTypes.MOUTH] = ["1", "30"],
        [AvatarTypes.EARS] = ["1"],
        [AvatarTypes.BASE_CLOTHES] = ["1"],
        [AvatarTypes.NOSE] = ["4"],
    };

    static readonly Dictionary<string, string[]> WomanWardrobe = new(ManWardrobe)
    {
        [AvatarTypes.HAIR] = ["18"],
        [AvatarTypes.BASE_CLOTHES] = ["15"],
    };

    static readonly string[] Heads = ["4", "5"];

    // Indices into the palettes.
    static readonly int[] SkinColors = [0, 1, 2, 3, 5, 9, 10, 11, 8];
    static readonly int[] HairColors = [.. Enumerable.Range(1, 14), 18];
    static readonly int[] EyeColors = [1, 2, 5, 6, 12, 13, 14, 18];
    static readonly int[] ObjectColors = [.. Enumerable.Range(1, 24)];
    static readonly int[] MouthColors = [.. Enumerable.Range(5, 8)];
    static readonly int[] BackgroundColors = [2];

    /// <summary>Creates the avatar with this number. The game and the server get the same result.</summary>
    public static AvatarProxy CreateFace(int number, Sex sex) => CreateRandomAvatar(new Random(number), sex);

    /// <summary>Creates an avatar for a new player, who wears only free things.</summary>
    /// <param name="sex"><see cref="Sex.Undefined"/> picks one at random.</param>
    public static AvatarProxy CreateRandomAvatar(Random random, Sex sex = Sex.Undefined)
    {
        bool isMan = sex == Sex.Undefined ? random.Next(2) == 0 : sex == Sex.Man;
        var wardrobe = isMan ? ManWardrobe : WomanWardrobe;
        var avatar = new AvatarProxy(new AvatarDto { sex = new() { sex = isMan ? SexDto.MAN : SexDto.WOMAN } });
        Wear(AvatarTypes.HAIR, wardrobe[AvatarTypes.HAIR]);
        Wear(AvatarTypes.EYES, wardrobe[AvatarTypes.EYES], Color(ColorTypes.EYES, EyeColors));
        Wear(AvatarTypes.EYEBROWS, wardrobe[AvatarTypes.EYEBROWS]);
        Wear(AvatarTypes.MOUTH, wardrobe[AvatarTypes.MOUTH], Color(ColorTypes.MAKEUP, MouthColors));
        Wear(AvatarTypes.EARS, wardrobe[AvatarTypes.EARS]);
        Wear(AvatarTypes.HEAD, Heads);
        Wear(AvatarTypes.BASE_CLOTHES, wardrobe[AvatarTypes.BASE_CLOTHES], Color(ColorTypes.OBJECTS, ObjectColors));
        Wear(AvatarTypes.NOSE, wardrobe[AvatarTypes.NOSE]);
        Wear(AvatarTypes.BACKGROUND, ["1"], Color(ColorTypes.BACKGROUND, BackgroundColors));
        avatar.ChangeColorSkin(Color(ColorTypes.SKIN, SkinColors));
        avatar.ChangeColorHair(PickBeside(random, ColorTypes.HAIR, HairColors, avatar.ColorSkin));
        return avatar;

        void Wear(string type, string[] ids, AvatarColor? color = null) =>
            avatar.ChangeComponent(new AvatarComponent(type, Pick(random, ids), color));

        AvatarColor Color(string colorType, int[] places) => AvatarConfiguration.GetColors(colorType)[Pick(random, places)];
    }

    /// <summary>
    /// Replaces components that aren't in the catalogue with the default of their category, or with nothing, and removes unknown
    /// categories.
    /// </summary>
    public static void SanetizeAvatar(AvatarProxy avatar)
    {
        avatar.AvatarDto.components?.RemoveAll(component => AvatarConfiguration.FindCategory(component.type) == null);
        foreach (var component in avatar.GetComponents())
        {
            if (AvatarConfiguration.GetComponent(component.Type, component.Id) != null) continue;
            bool isMandatory = AvatarConfiguration.FindCategory(component.Type)!.IsMandatory;
            avatar.ChangeComponent(new AvatarComponent(
                component.Type, isMandatory ? DefaultComponentName(component.Type, avatar.Sex) : null));
        }
    }

    /// <summary>
    /// The component for a mandatory category in which nothing is worn; an empty text if the category may stay empty.
    /// </summary>
    public static string DefaultComponentName(string type, Sex sex) =>
        (sex == Sex.Man ? ManWardrobe : WomanWardrobe).TryGetValue(type, out string[]? ids) ? ids[0] : "";

    /// <param name="places">Indices into the palette.</param>
    /// <param name="beside">Colours from which the result must stand out.</param>
    internal static AvatarColor PickBeside(
        Random random, string colorType, IEnumerable<int> places, params IEnumerable<AvatarColor> beside) =>
        Pick(random, [.. places.Select(place => AvatarConfiguration.GetColors(colorType)[place])
            .Where(color => beside.All(color.StandsOutFrom))]);

    static T Pick<T>(Random random, IReadOnlyList<T> choice) => choice[random.Next(choice.Count)];
}
