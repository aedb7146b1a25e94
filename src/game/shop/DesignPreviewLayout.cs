/*
 * Builds the preview panel, in which a table, three balls and a cue are drawn to one scale.
 * Lengths in centimetres are multiplied by UnitsPerCentimetre to get panel units. Build creates
 * the sprites, title and button place without content and hands them to a DesignPreviewView, whose
 * Show fills them in for a design. The arrows at the sides call ShowNext on that same view.
 */
using Zorvanta.Contract;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Equipment;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Shop;

static class DesignPreviewLayout
{
    const float Width = 984, Height = 728, PictureWidth = 846;

    /// <summary>The scale of the picture, which is the same for all designs because all tables have one size.</summary>
    static readonly float UnitsPerCentimetre = PictureWidth / (TableShape.Outer.Width + 2 * TablePictures.PreviewMargin);

    /// <summary>
    /// Must stay below UnitsPerCentimetre: static fields are set in the order of the text, and
    /// above it the height would be 0.
    /// </summary>
    static readonly float PictureHeight = (TableShape.Outer.Height + 2 * TablePictures.PreviewMargin) * UnitsPerCentimetre;

    public static DisplayObject Build()
    {
        var table = new Sprite { Atlas = TablePictures.Atlas, Width = PictureWidth, Height = PictureHeight };
        // The cue's length is first turned into centimetres and then into panel units, so it fits
        // the size of the table. The large cue ignores this scale and nearly fills the picture's
        // width.
        var cue = Cue(CuePainter.Length / TableMeasures.UnitsPerCentimetre * UnitsPerCentimetre);
        var largeCue = Cue(PictureWidth - 40);
        // The right end lies at the object's origin, so the cue is placed by this end and the
        // rotation turns around it.
        cue.Pivot = Pivots.Right;

        var title = Texts.Line(() => "", Typography.Title, Palette.Ivory, 420, TextAlign.Left);
        // The button is 220 wide and its middle lies 110 inside the picture's edge, so their right
        // sides meet.
        var place = new DisplayObject("Button Place");
        var view = new DesignPreviewView
        {
            Table = table,
            Cue = cue,
            LargeCue = largeCue,
            Title = title.Get<LocalizedText>()!,
            ButtonPlace = place,
            CreateButton = design => ProductButtonView.Create(design, 220, Measures.ButtonHeight),
        };
        const float top = (Height - Measures.TitleBar) / 2, bottom = 62 - Height / 2;
        // Leaves 12 between the title bar and the upper side of the picture.
        float middle = Height / 2 - Measures.TitleBar - 12 - PictureHeight / 2;
        return Surfaces.Panel(() => Trans.Shop.PREVIEW, Width, Height).With(view).With(
            PlayerCoinsView.Create().At(116 - Width / 2, top),
            new DisplayObject("Table")
            {
                Y = middle,
                Components = { table },
                Children =
                {
                    Ball(TablePictures.PlayerBall1, -16, -8),
                    Ball(TablePictures.PlayerBall2, 62, 20),
                    Ball(TablePictures.RedBall, 84, -30),
                    new DisplayObject("Cue") { Rotation = 14, Components = { cue } }
                        .At(-21 * UnitsPerCentimetre, -9.2f * UnitsPerCentimetre),
                    new("Large Cue") { Y = 38 - PictureHeight / 2, Components = { largeCue } },
                },
            },
            Buttons.Icon(Icons.Left, () => view.ShowNext(-1), 50, ButtonLook.Quiet).At(37 - Width / 2, middle),
            Buttons.Icon(Icons.Right, () => view.ShowNext(1), 50, ButtonLook.Quiet).At(Width / 2 - 37, middle),
            title.At(-PictureWidth / 2, bottom + 12),
            Texts.Line(Games, Typography.Caption, Palette.Mist, 560, TextAlign.Left)
                .At(-PictureWidth / 2, bottom - 18),
            place.At(PictureWidth / 2 - 110, bottom));
    }

    /// <summary>Lists all three games, because every design can be used in each of them.</summary>
    static string Games() =>
        string.Join(" · ", ((string[])[GameZone.EightBall, GameZone.NineBall, GameZone.Carambole]).Select(Trans.GameTitle));

    static Sprite Cue(float length) => new()
    {
        Atlas = TablePictures.Atlas,
        Width = length,
        Height = length * CuePainter.Thickness / CuePainter.Length,
    };

    /// <param name="x">The distance from the middle of the table, in centimetres.</param>
    static DisplayObject Ball(string name, float x, float y)
    {
        // The radius is in centimetres, like x and y.
        float size = 2 * TableShape.BallRadius * UnitsPerCentimetre;
        return new DisplayObject("Ball")
        {
            X = x * UnitsPerCentimetre,
            Y = y * UnitsPerCentimetre,
            Components = { new Sprite(TablePictures.Atlas, name) { Width = size, Height = size } },
        };
    }
}
