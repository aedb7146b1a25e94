/*
 * Builds the column of category rows and keeps its marks up to date. Create walks Types and makes
 * a clickable row for each category, while AddRow records the parts of that row in rows, in
 * display order. Show then sets which rows are active and how they are coloured. Next reads those
 * active flags, so Show must have run for the current sex before Next can skip the hidden
 * categories.
 */
using SkiaSharp;
using Zorvanta.Contract.Avatars;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Wardrobe;

/// <summary>The list of categories that the player can change.</summary>
public sealed class CategoryList : Component
{
    public const float Width = 168;

    /// <summary>Stands for a category with everything that the player wears.</summary>
    public const string Worn = "";

    const string Divider = "-";

    const float RowHeight = 28, DividerHeight = 9, IconSize = 20;

    public const string Atlas = "avatarometerminuatures";

    const string WornIcon = "worn";

    /// <summary>
    /// The order here is both the order on screen and the order in which Next steps. Divider
    /// entries are drawn but get no entry in rows, so Next can't land on one.
    /// </summary>
    static readonly string[] Types =
    [
        Worn, Divider,
        AvatarTypes.HEAD, AvatarTypes.HAIR, AvatarTypes.EYES, AvatarTypes.MOUTH, AvatarTypes.BASE_CLOTHES,
        AvatarTypes.TOP_CLOTHES, AvatarTypes.EARS, AvatarTypes.NOSE, AvatarTypes.EYEBROWS, AvatarTypes.BEARD,
        AvatarTypes.MOUSTACHE, AvatarTypes.HEADPIECE, AvatarTypes.GLASSES, AvatarTypes.EYE_FEATURE, AvatarTypes.MOUTH_FEATURE,
        AvatarTypes.MISCELANEOUS, AvatarTypes.CHEEKBONES, AvatarTypes.NECKPIECE, AvatarTypes.FOREHEAD, AvatarTypes.EARRINGS,
        AvatarTypes.BACKGROUND,
    ];

    readonly List<(string Type, DisplayObject Row, Sprite Icon, Label Title)> rows = [];

    public static DisplayObject Create(Action<string> choose)
    {
        var list = new CategoryList();
        var shown = new DisplayObject("Categories") { Components = { new Stack { Pivot = Pivots.Top }, list } };
        foreach (string type in Types)
        {
            if (type == Divider)
            {
                // The frame itself is transparent and takes up the height of the divider; the
                // visible line is its child.
                shown.Add(new DisplayObject("Divider") { Components = { new Frame(Width, DividerHeight) { Color = default } } })
                    .Add(Surfaces.Divider(Width - 16));
                continue;
            }
            shown.Add(list.AddRow(type, () => choose(type)));
        }
        Texts.SetAlike(shown);
        return shown;
    }

    public static string Title(string type) =>
        type == Worn ? Trans.Avatarometer.SELECTED_ITEMS_TITLE : Trans.Get($"Avatarometer/{type}_category_title");

    /// <summary>Marks the chosen category, and hides those without a piece for this sex.</summary>
    public void Show(string chosen, Sex sex)
    {
        foreach (var (type, row, icon, title) in rows)
        {
            // A type for which no category is found gives null, and null != false is true, so its
            // row stays. Only a category that is found but has no suitable piece gives false.
            row.IsActive = AvatarConfiguration.FindCategory(type)?.Products.Any(piece => piece.Suits(sex)) != false;
            bool isChosen = type == chosen;
            ((Frame)row.Widget!).Color = isChosen ? Palette.Brass : SKColors.Transparent;
            title.Color = isChosen ? Palette.Ink : Palette.Ivory;
            icon.Color = isChosen ? Palette.Ink : Palette.Mist;
        }
    }

    /// <summary>Returns the category below the chosen one, or the first after the last.</summary>
    public string Next(string chosen)
    {
        var shown = rows.Where(row => row.Row.IsActive).Select(row => row.Type).ToList();
        // With 5 active rows, the last one gives (4 + 1) % 5 = 0, the first. A chosen category
        // that is hidden has index −1, which also leads to 0. At least one row must be active,
        // since the count is the divisor.
        return shown[(shown.IndexOf(chosen) + 1) % shown.Count];
    }

    DisplayObject AddRow(string type, Action choose)
    {
        // Positions count from the middle of the row: left is 8 − 84 = −76, so the icon is centred
        // at −66 and the title is placed at −49.
        const float left = 8 - Width / 2;
        var icon = new Sprite(Atlas, type == Worn ? WornIcon : type) { Width = IconSize, Height = IconSize };
        var title = Texts.Line(() => Title(type), Typography.Caption, Palette.Ivory, Width - IconSize - 22, TextAlign.Left);
        var row = Buttons.Surface(
            new Frame(Width, RowHeight, 8), choose,
            new DisplayObject("Icon") { X = left + IconSize / 2, Components = { icon } },
            title.At(left + IconSize + 7, 0));
        rows.Add((type, row, icon, title.Get<Label>()!));
        return row;
    }
}
