/*
 * Turns compact text tables into the avatar catalogue when its static fields are initialised, and
 * then answers lookups from it. Category splits a table into words and ReadProduct turns each word
 * into a product, while Palette does the same for colours. Static fields are initialised in the
 * order in which they are written: ReadProduct needs Dresses while All is built, and both ByName
 * and Products are filled from All, so this order must stay. A duplicate id within a category, or
 * an entry without a price, throws during that step and makes the whole class unusable, not just
 * one category.
 */
namespace Zorvanta.Contract.Avatars;

/// <summary>The catalogue of all that avatars can wear, with colours and prices.</summary>
public static class AvatarConfiguration
{
    // Top clothes that replace the base clothes.
    static readonly string[] Dresses = ["26", "27", "28", "29", "31", "32", "33", "34", "35", "36"];

    // Each component is "id:price", where F is free and V is for VIPs only; V6000 is for VIPs and costs 6000 coins. ":m" or
    // ":w" may follow for components that only men or only women can wear, and a number in parentheses: the position in the
    // women's list, if it differs from the men's.
    static readonly AvatarCategory[] All =
    [
        Category(AvatarTypes.HEAD, true, AvatarOffset.None, ColorTypes.SKIN, AvatarTint.Skin, """
            4:F 5:F 1:V 2:100 3:700 6:V 7:1900 8:4500 9:V 10:6000 11:F 12:V 13:8500 14:9500 15:V 16:11000
            17:12000 18:V 19:14000
            """),
        Category(AvatarTypes.HAIR, true, AvatarOffset.None, ColorTypes.HAIR, AvatarTint.Hair, """
            33:F(100) 27:F(100) 26:V(100) 39:300(100) 59:500(100) 28:V(100) 58:1500(100) 29:1800(100)
            30:V(100) 36:2500(100) 32:3500(100) 64:V:m(100) 65:4000:m(100) 66:9000:m(100) 67:3000:m(100)
            68:6000:m(100) 43:V(100) 42:5000(100) 24:6500(100) 14:V(100) 45:8000:m 55:10000(100) 44:V:m
            54:12000(100) 40:13500(100) 38:V(100) 31:15000(100) 25:17000(100) 41:V(100) 34:18500(100)
            57:20000:m 15:V(100) 22:22000(100) 37:25000(100) 46:V(100) 23:35000(100) 16:39000(100)
            56:V(100) 35:42000(100) 51:45000:m 19:V(10) 20:12500(12) 21:15000(14) 6:F(16) 7:25000(16)
            1:32000(17) 52:V(13) 18:F:w(1) 47:300:w(1) 49:V:w(1) 4:600:w(1) 5:1800:w(1) 12:V:w(1)
            13:3500:w(1) 17:6000:w(1) 3:V:w(1) 11:8000:w(1) 48:11500:w(1) 8:12000:w(11) 2:20000:w(15)
            10:V:w(20) 9:42000:w(20) 50:45000:w(20) 53:V:w(20) 60:F(100) 61:V:m(100) 62:V:w(100)
            63:45000:w(100)
            """),
        Category(AvatarTypes.EYES, true, AvatarOffset.Total, ColorTypes.EYES, """
            8:F 5:F 15:V 10:700 2:1400 11:V 1:2500 3:4000 13:V 4:5000 12:7000 14:V 9:F:w 16:8000:w 6:V:w
            17:9500 18:12000 19:V 21:14000 22:16000 23:V 7:17000:w 20:18000:w 36:V:w 34:19000 35:22000
            27:V 37:25000:w 31:27000 25:29000 26:V 38:31000 28:33000 29:V 30:35000 24:40000 32:V 33:45000
            39:45000:w
            """),
        Category(AvatarTypes.EYEBROWS, true, AvatarOffset.Total, ColorTypes.HAIR, AvatarTint.Hair, """
            21:F 23:F 1:V 3:400 2:1200 7:V 8:2500 9:4000 10:V 11:6000 12:9500 13:V 6:10000:m 14:12000:m
            15:V:m 18:13500 19:15000 20:V 16:16000:m 17:17000:m 22:V:m 4:19000 5:23000 31:V 24:24000:m
            25:26000:m 26:V:m 28:28000 32:30000 33:V 27:F:m 29:32000:m 30:V:m
            """),
        Category(AvatarTypes.NOSE, true, AvatarOffset.Vertical, ColorTypes.SKIN, AvatarTint.Skin, """
            4:F 5:200 1:V 2:600 3:F 6:V 7:2800 8:4600 9:V 10:8000 11:11000 12:V 23:14000 17:17000 16:V
            13:19500 18:22000 19:V 20:24000 21:28000 22:V 14:30000 15:35000 24:60000 25:60000
            """),
        Category(AvatarTypes.MOUTH, true, AvatarOffset.Vertical, ColorTypes.LIPS, """
            1:F 30:F 3:V 2:800 4:1500 5:V 6:2200 7:3400 8:V 10:3900:w 11:4500:w 12:V:w 19:6000 20:8700
            21:V 13:9900:w 14:11500:w 15:V:w 22:14000 24:16000 25:V 16:18000:w 17:12000:w 18:V:w 26:26000
            27:29000 28:V 29:31000 9:32000 31:V 32:34000 33:36000 34:V 23:37000 36:38000 37:V 38:39000
            35:40000 39:60000:w
            """),
        Category(AvatarTypes.EARS, true, AvatarOffset.None, ColorTypes.SKIN, AvatarTint.Skin, "1:F 2:F 3:V 4:5000 5:15000 6:V"),
        Category(AvatarTypes.FOREHEAD, false, AvatarOffset.None, ColorTypes.MAKEUP, "1:9000 2:15000 3:V 4:F 5:35000"),
        Category(AvatarTypes.CHEEKBONES, false, AvatarOffset.Vertical, ColorTypes.MAKEUP, """
            1:800 9:2000 3:V 11:6000 5:8500 2:V 6:13000 10:17000 7:V 4:21000 8:24000 12:V 13:45000
            """),
        Category(AvatarTypes.MOUTH_FEATURE, false, AvatarOffset.Vertical, ColorTypes.OBJECTS,
            "8:9000 7:14000 2:V 6:18000 3:25000 4:V 5:30000 1:35000"),
        Category(AvatarTypes.EYE_FEATURE, false, AvatarOffset.Vertical, ColorTypes.OBJECTS, """
            1:3000 2:7000 4:V 5:9000 15:12000 6:V 7:14000 14:18000 8:V 10:22000 11:27000 12:V 13:30000
            3:35000 9:V 16:40000
            """),
        Category(AvatarTypes.BEARD, false, AvatarOffset.Vertical, ColorTypes.HAIR, AvatarTint.Hair, """
            8:F 10:200 3:V 1:500 25:900 6:V 13:1800 16:3500 9:V 4:5000 11:6000 12:V 19:7500 7:9000 15:V
            20:10000 2:1100 17:V 22:12500 32:1400 21:V 24:16000 5:19000 23:V 30:21000 14:23000 26:V
            18:25000 27:28000 28:V 29:30000 33:35000 31:V 34:F
            """),
        Category(AvatarTypes.MOUSTACHE, false, AvatarOffset.Vertical, ColorTypes.HAIR, AvatarTint.Hair, """
            9:8000 3:10000 12:V 2:11000 4:12000 5:V 6:14000 7:16000 10:V 11:17000 13:19500 14:V 15:21000
            1:23000 16:V 17:25000 8:27000 18:V 19:29000 20:30000
            """),
        Category(AvatarTypes.BASE_CLOTHES, true, AvatarOffset.None, ColorTypes.OBJECTS, """
            1:F:m 3:F:m 2:V:m 5:1200:m 14:4000:m 6:V:m 7:7500:m 8:10000:m 9:V:m 10:12000:m 11:18000:m
            12:V:m 13:21000:m 4:24000:m 53:F:m 30:80000:m 31:80000:m 32:80000:m 33:80000:m 34:80000:m
            35:80000:m 36:80000:m 37:80000:m 38:80000:m 39:80000:m 15:F:w 16:F:w 17:V:w 18:9000:w
            24:15000:w 19:V:w 26:21000:w 21:25000:w 25:V:w 20:28000:w 27:35000:w 28:V:w 29:39000:w
            23:45000:w 22:V:w 42:40000:w 40:45000:w 41:V:w 54:F:w 55:V:w 56:60000:w 43:80000:w 44:80000:w
            45:80000:w 46:80000:w 47:80000:w 48:80000:w 49:80000:w 50:80000:w 51:80000:w 52:80000:w 61:F:w
            62:F:m
            """),
        Category(AvatarTypes.TOP_CLOTHES, false, AvatarOffset.None, ColorTypes.OBJECTS, """
            5:6000:m 1:6000:m 30:7000:m 4:8000:m 7:9000:m 13:V:m 12:10500:m 9:11000:m 6:V:m 11:16000:m
            3:22000:m 2:26000:m 10:V:m 8:35000:m 27:V:m 26:42000:m 28:50000:m 25:1000:w 17:4500:w 23:V:w
            24:7800:w 22:11000:w 14:V:w 15:16000:w 16:22000:w 19:V:w 21:35000:w 18:45000:w 20:V:w
            29:45000:w 31:60000:m 32:60000:m 33:60000:w 34:60000:w 35:F:m 36:F:w
            """),
        Category(AvatarTypes.NECKPIECE, false, AvatarOffset.None, ColorTypes.OBJECTS, """
            1:6000 2:8000 3:V 4:11000 5:13500 7:V 8:15000 9:20000 10:V 11:24000 12:28000 16:V 13:30000:w
            14:33000:w 6:35000 15:40000
            """),
        Category(AvatarTypes.HEADPIECE, false, AvatarOffset.Vertical, ColorTypes.OBJECTS, """
            1:4000 2:7000 3:V 5:12000 8:17000 9:V 6:19000:w 7:20000:w 10:V:w 11:22000 12:28000 13:V
            24:30000 16:34000 17:V 15:35000:w 20:36000:w 21:V:w 25:38000 26:39000 28:V 27:40000:w
            18:44000:w 19:V:w 4:45000 22:48000 23:V 14:50000 29:50000 30:55000:w 31:V 32:60000 33:60000
            34:V 35:65000 36:65000 37:V 38:65000 39:F 40:F
            """),
        Category(AvatarTypes.GLASSES, false, AvatarOffset.Vertical, ColorTypes.OBJECTS, """
            1:7000 2:9500 4:V 22:11000 5:18000 7:V 8:20000 9:23000 10:V 11:24000 16:26000 17:V 19:29000
            20:32000 21:V 12:33000:w 18:34000:w 13:V:w 6:35000 14:40000 15:V6000 3:45000 23:50000
            """),
        Category(AvatarTypes.EARRINGS, false, AvatarOffset.Vertical, ColorTypes.OBJECTS, """
            1:4500 10:8000 6:V 4:9000:w 2:10000:w 3:V:w 7:15000 5:20000 8:V 9:25000
            """),
        Category(AvatarTypes.MISCELANEOUS, false, AvatarOffset.None, ColorTypes.OBJECTS, """
            1:15000 2:25000 3:V 4:30000 5:32000 6:V 7:37000 8:40000 9:V 10:40000 11:45000 12:V 13:50000
            14:50000 15:V 16:50000 17:50000 18:V 19:60000 20:60000 21:V 22:60000 23:60000 24:V
            """),
        Category(AvatarTypes.BACKGROUND, true, AvatarOffset.None, ColorTypes.BACKGROUND, "1:F"),
        Category(AvatarTypes.BODY, true, AvatarOffset.None, null, AvatarTint.Skin, ""),
    ];

    /// <summary>
    /// ToDictionary throws on a duplicate key, so a category type may appear only once in All.
    /// </summary>
    static readonly Dictionary<string, AvatarCategory> ByName = All.ToDictionary(category => category.Type);

    /// <summary>
    /// The key needs the type as well as the id, because ids are unique only within a category:
    /// eyes, mouths and ears each have a component 1.
    /// </summary>
    static readonly Dictionary<(string Type, string Id), AvatarProduct> Products =
        All.SelectMany(category => category.Products).ToDictionary(product => (product.Type, product.Id));

    /// <summary>
    /// The position of a colour in its palette matters. GetFirstColor uses fixed indices (16 in
    /// OBJECTS is 3385C6), AvatarProxy falls back to entry 0 for skin and hair, and AvatarFactory
    /// picks by index, up to 24 in OBJECTS, which therefore needs at least 25 colours. Inserting or
    /// reordering colours would change these defaults and the faces that CreateFace derives from a
    /// number; appending leaves them alone.
    /// </summary>
    static readonly Dictionary<string, AvatarColor[]> Colors = new()
    {
        [ColorTypes.SKIN] = Palette("""
            FFE9CD FFCB9C EFAA7C EEAE96 DD968B FFEFBD FCD78C FABA6E DFAE6C C3996B BE7942 9D5D2D 5E2E0B
            5D5E60 9A8479 FDE2E1 FEB1AE E8615A E38260 AD99AD EDE5A6 B6C048 B3EDA6 7DD0C5 3B82E3
            """),
        [ColorTypes.HAIR] = Palette("""
            190B03 334045 584543 786451 B09377 372921 573A17 936037 B48748 E6C881 6E3729 9A4216 B76925
            D99656 E48B40 67BFD8 6CC579 BCB07A FFF4B4 EEEEDB FF9672 CC4141 F66C7D D99DD4 AEB8BB
            """),
        [ColorTypes.EYES] = Palette("""
            2C2C2C 643005 B96521 FE811B FFD900 2C5801 4A9006 82E053 57FDC4 00B88F 3401A6 005AFE 5893FF
            58E5FF 71A593 5201A4 BA58FF 806FA5 C5C5C5 656565 FD3A3A FDA8A8 FF6C92 DA2655 B60067
            """),
        [ColorTypes.OBJECTS] = Palette("""
            2C2C2C 797B7C DADDDE FFFFFF B9B298 A70128 EE3123 F78427 C69754 9B4F11 175A02 4A9006 BDD828
            918F00 FDDF41 41478B 3385C6 29A5B1 85CCD6 58F8C1 5A2048 AF81CF EBA2BE E85F82 F34F4F
            """),
        [ColorTypes.LIPS] = Palette("""
            6B3719 9C7B5F BF7243 E18A56 EFAA7C 7F1310 BF3833 FD3A3A F07966 FD8B7F 7D2346 8E4350 AB616F
            D97883 F28CA2 9D0A37 D03E6A FD3B6D CA5CAA 797B7C 2C2C2C 3B82E3 4A9006 FFA800 EF6602
            """),
        [ColorTypes.MAKEUP] = Palette("""
            2C2C2C 797B7C 926892 8B3984 FD3B6D 293D47 506E94 5E8194 5C99F3 6AADA4 FE811B F7BE4D 9F9313
            82BC7A 517E41 7C1B04 CE4B2D F5ABB4 785F5C 584543 6B3719 BF7243 EFAA7C C68E50 BF9E7C
            """),
        [ColorTypes.BACKGROUND] = Palette("""
            2B2B2B A3A2A2 FFFFFF FDF295 FEC468 F57C3A FCBBA6 FC9999 F65858 983142 F5BDCD FA85A5 D65FC1
            BEA0C7 8D58DB 5B76EB 59B6EC 79E2EC 86EAD1 6FD489 ADD978 D5EF84 D3BE59 BF996B 775731
            """),
    };

    /// <summary>
    /// Hands out the array itself, not a copy, in the order written above.
    /// </summary>
    public static IReadOnlyList<AvatarCategory> Categories => All;

    /// <summary>
    /// Gives null for an unknown type, by which AvatarFactory.SanetizeAvatar recognises the
    /// components to remove. The type itself must not be null, since a dictionary rejects null
    /// keys.
    /// </summary>
    public static AvatarCategory? FindCategory(string type) => ByName.GetValueOrDefault(type);

    /// <summary>
    /// Gives null if the pair isn't in the catalogue, such as ears with id 7. A null id, which
    /// means that nothing is worn, is looked up as an empty text and finds nothing either.
    /// SanetizeAvatar relies on this to fill a mandatory category that has lost its component.
    /// </summary>
    public static AvatarProduct? GetComponent(string type, string? id) => Products.GetValueOrDefault((type, id ?? ""));

    /// <summary>
    /// Throws for a type without a palette, unlike the two lookups above, which give null. Callers
    /// share the one array and must not change it.
    /// </summary>
    public static IReadOnlyList<AvatarColor> GetColors(string colorType) => Colors[colorType];

    /// <summary>The colour of a component for which the player hasn't chosen one.</summary>
    public static AvatarColor GetFirstColor(string colorType) => Colors[colorType][colorType switch
    {
        ColorTypes.OBJECTS => 16,
        ColorTypes.MAKEUP => 17,
        ColorTypes.BACKGROUND => 2,
        _ => 0,
    }];

    /// <summary>
    /// Reads each word as a hexadecimal number of the form RRGGBB: FFE9CD becomes red 255, green
    /// 233 and blue 205. A word that isn't hexadecimal throws.
    /// </summary>
    static AvatarColor[] Palette(string colors) => [.. Words(colors).Select(AvatarColor.Parse)];

    /// <summary>
    /// Builds a category whose products keep the order of the table. An empty table, as for the
    /// body, gives a category without products.
    /// </summary>
    static AvatarCategory Category(
        string type, bool isMandatory, AvatarOffset offset, string? colorType, AvatarTint tint, string components) =>
        new(type, isMandatory, offset, colorType, tint)
        {
            Products = [.. Words(components).Select(component => ReadProduct(type, component))],
        };

    /// <summary>
    /// For categories drawn in the component's own colour. They need a colorType that isn't null,
    /// because AvatarProxy.GetColor takes the default from that palette when the component has no
    /// colour.
    /// </summary>
    static AvatarCategory Category(string type, bool isMandatory, AvatarOffset offset, string? colorType, string components) =>
        Category(type, isMandatory, offset, colorType, AvatarTint.Own, components);

    /// <summary>
    /// Reads one entry of a table. For example, 64:V:m(100) becomes id 64 with cost 0, for VIPs and
    /// men only, at women's position 100, while 15:V6000 becomes id 15 with cost 6000, for VIPs of
    /// both sexes, at position 0.
    /// </summary>
    static AvatarProduct ReadProduct(string type, string component)
    {
        // Separates the position from the rest: 33:F(100) gives 33:F, 100 and an empty last part,
        // whereas an entry without parentheses stays a single part.
        string[] parts = component.Split('(', ')');
        string[] values = parts[0].Split(':');
        // Id and price are required, and a missing price throws here. The marker for the sex is
        // optional; without it, sex is empty and excludes nobody.
        string id = values[0], price = values[1], sex = values.ElementAtOrDefault(2) ?? "";
        // Only the first letter counts, so both V and V6000 are for VIPs.
        bool isVip = price.StartsWith('V');
        // F and a lone V leave no number to parse, so the cost becomes 0, and so does any other
        // price that isn't a number, without an error. V6000 is trimmed to 6000. Each marker rules
        // out the opposite sex: w makes a component unavailable to men, m to women.
        return new AvatarProduct(
            type, id, int.TryParse(price.TrimStart('V'), out int cost) ? cost : 0, isVip, sex != "w", sex != "m",
            parts.Length > 1 ? int.Parse(parts[1]) : 0)
        {
            // The type is tested too because other categories reuse these ids: top clothes 26 hide
            // the base clothes, but hair 26 hides nothing.
            IncompatibleCategories = type == AvatarTypes.TOP_CLOTHES && Dresses.Contains(id) ? [AvatarTypes.BASE_CLOTHES] : [],
        };
    }

    /// <summary>
    /// A null separator splits at any white space, so line breaks and indentation in the tables
    /// count like spaces, and the option drops the empty pieces between them. The cast selects the
    /// char[] overload, since a bare null would be ambiguous.
    /// </summary>
    static string[] Words(string text) => text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
}
