/*
 * Lays out every table and cue design in a grid with its name, as two panels of the gallery.
 * LoadLayouts registers the builders as templates and AddTo adds panels under the same keys, so
 * both rely on the same constants. The builders walk the design lists, so a new design gets a
 * place by itself.
 */
using Zorvanta.Engine;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Equipment;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Shop;

/// <summary>All tables and all cues side by side in the gallery, for comparison.</summary>
static class DesignExhibits
{
    const string Tables = "Gallery/Tables", Cues = "Gallery/Cues";

    public static void LoadLayouts(Stage stage)
    {
        stage.Templates[Tables] = BuildTables;
        stage.Templates[Cues] = BuildCues;
    }

    public static void AddTo(Gallery gallery)
    {
        gallery.AddPanel("Tables", Tables);
        gallery.AddPanel("Cues", Cues);
    }

    static DisplayObject BuildTables()
    {
        const int columns = 6;
        const float width = 163, column = 169, row = 150;
        float height = width * TableShape.Outer.Height / TableShape.Outer.Width;
        var sheet = new DisplayObject("Sheet");
        for (int i = 0; i < TableDesigns.All.Count; i++)
        {
            string name = TableDesigns.All[i].Name;
            // Centres six columns around 0. Index 7 is in column 1 and row 1: x = (1 - 2.5) * 169
            // = -253.5 and y = 270 - 150 = 120.
            float x = (i % columns - (columns - 1) / 2f) * column, y = 270 - i / columns * row;
            sheet.Add(Picture(TablePictures.TablePrefix + name, width, height)).At(x, y);
            sheet.Add(Texts.Small(() => TransHelper.TransDesign(name))).At(x, y - 64);
        }
        return sheet;
    }

    static DisplayObject BuildCues()
    {
        const int columns = 3;
        const float length = 320, thin = CuePainter.Thickness / CuePainter.Length;
        var sheet = new DisplayObject("Sheet");
        for (int i = 0; i < CueDesigns.All.Count; i++)
        {
            string name = CueDesigns.All[i].Name;
            // The columns lie at -334, 0 and 334. Index 4 lands at x = 0 and y = 325 - 66 = 259.
            float x = (i % columns - 1) * 334, y = 325 - i / columns * 66;
            sheet.Add(Picture(TablePictures.CuePrefix + name, length * 0.56f, length * 0.56f * thin)).At(x + length * 0.22f, y);
            sheet.Add(Texts.Line(() => TransHelper.TransDesign(name), Typography.Caption, Palette.Ivory, 134))
                .At(x - length * 0.28f, y);
            // The butt picture covers half the cue's length, so at this width it is twice as high
            // in proportion.
            sheet.Add(Picture(TablePictures.ButtPrefix + name, length, length * 2 * thin)).At(x, y - 26);
        }
        Texts.SetAlike(sheet);
        return sheet;
    }

    static DisplayObject Picture(string name, float width, float height) =>
        new(name) { Components = { new Sprite(TablePictures.Atlas, name) { Width = width, Height = height } } };
}
