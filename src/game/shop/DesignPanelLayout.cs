/*
 * Puts together the shop panels for tables and cues, which differ in tile size, tiles per line and
 * the function that draws a tile. BuildTables and BuildCues hand these to a DesignPanelView, and
 * Build sets it in a titled panel with the player's coins. The view calls TableTile or CueTile for
 * a design it lists, passing the action that opens the preview. Both add their pictures to the
 * common Tile.
 */
using Zorvanta.Contract.Economy;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Equipment;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Shop;

/// <summary>Builds the panels with all tables or all cues. Each design has a button to buy or use it.</summary>
static class DesignPanelLayout
{
    const float Width = 984, Height = 728, ListWidth = 912, ListHeight = 616;
    const float Edge = 12, ButtonWidth = 138;

    /// <summary>
    /// The zone only picks the title's text. Three tiles of 304 fill the list's width of 912
    /// exactly.
    /// </summary>
    public static DisplayObject BuildTables(string zone) => Build(
        () => Trans.Get($"Shop/{zone}_design_title"), new DesignPanelView(catalogue => catalogue.Tables)
        {
            Width = ListWidth,
            Height = ListHeight,
            TileWidth = 304,
            TileHeight = 238,
            PerLine = 3,
            CreateTile = TableTile,
        });

    /// <summary>
    /// Two tiles of 456 make up the same 912.
    /// </summary>
    public static DisplayObject BuildCues(string zone) => Build(
        () => Trans.Get($"Shop/{zone}_secondary_design_title"), new DesignPanelView(catalogue => catalogue.Cues)
        {
            Width = ListWidth,
            Height = ListHeight,
            TileWidth = 456,
            TileHeight = 154,
            PerLine = 2,
            CreateTile = CueTile,
        });

    static DisplayObject Build(Func<string> title, DesignPanelView view) => Surfaces.Panel(title, Width, Height).With(
        PlayerCoinsView.Create().At(116 - Width / 2, (Height - Measures.TitleBar) / 2),
        new DisplayObject("Designs").With(view).At(-8, (Surfaces.Rail - Measures.TitleBar) / 2));

    static DisplayObject TableTile(Product table, Action show)
    {
        // The tile is 12 smaller than its cell of 304 by 238, which leaves the gap between
        // neighbours. The picture is 292 - 24 = 268 wide.
        const float width = 292, height = 226, picture = width - 2 * Edge;
        return Tile(table, width, height, show).With(new DisplayObject("Picture")
        {
            Y = 26,
            Components =
            {
                new Sprite(TablePictures.Atlas, TablePictures.TablePrefix + table.Name)
                {
                    Width = picture,
                    Height = picture * TableShape.Outer.Height / TableShape.Outer.Width,
                },
            },
        });
    }

    static DisplayObject CueTile(Product cue, Action show)
    {
        const float width = 444, height = 142, picture = width - 2 * Edge;
        return Tile(cue, width, height, show).With(
            new DisplayObject("Cloth")
            {
                Y = 26,
                Components =
                {
                    new Frame(picture, 68, Measures.RoundSmall) { Color = Palette.Lamp, BottomColor = Palette.Cloth },
                },
            },
            Cue(TablePictures.CuePrefix, CuePainter.Length).At(0, 47),
            Cue(TablePictures.ButtPrefix, CuePainter.Length / 2).At(0, 17));

        // Keeps the proportions of a picture that shows the given length of the cue. Half the
        // length at the same width doubles the height, so the butt appears enlarged.
        DisplayObject Cue(string prefix, float length) => new("Cue")
        {
            Components =
            {
                new Sprite(TablePictures.Atlas, prefix + cue.Name)
                {
                    Width = picture - 16, Height = (picture - 16) * CuePainter.Thickness / length,
                },
            },
        };
    }

    /// <summary>Builds a tile. A click on it opens the preview, and its button buys or uses the design.</summary>
    static DisplayObject Tile(Product design, float width, float height, Action show)
    {
        // The button ends one Edge above the tile's lower side, and the title shares its line.
        // Three edges go off the title's width: left, right and between the two. For a table that
        // leaves 292 - 138 - 36 = 118.
        float line = Edge + Measures.SmallButtonHeight / 2 - height / 2, titleWidth = width - ButtonWidth - 3 * Edge;
        return Buttons.Surface(
            new Frame(width, height, Measures.Round) { Color = new(0x50000000), BorderColor = Palette.Edge }, show,
            Texts.Create(() => TransHelper.TransDesign(design.Name), Typography.Small, Palette.Ivory, titleWidth, TextAlign.Left)
                .At(Edge - width / 2, line),
            ProductButtonView.Create(design, ButtonWidth).At((width - ButtonWidth) / 2 - Edge, line));
    }
}
