using SkiaSharp;
using Zorvanta.Engine;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Equipment;

namespace Zorvanta.Game.Billiards;

/// <summary>
/// All that stands still in a match, the room and the table, painted into one picture of exactly the screen's size: showing it
/// is a plain copy.
/// </summary>
public sealed class Backdrop : Widget
{
    /// <summary>While the window is being resized the old picture goes with the table, in seconds.</summary>
    const double SettleTime = 0.25;

    SKImage? shown;
    SKColor edge;
    ScreenSize paintedFor, wanted;
    double wantedSince;

    public TableDesign Table { get; set; } = TableDesigns.All[0];
    public bool HasPockets { get; set; }

    public override float Width => Stage.Screen.UnitWidth;
    public override float Height => Stage.Screen.UnitHeight;

    public override void Draw(SKCanvas canvas, float alpha)
    {
        var screen = Stage.Screen;
        if (screen != wanted) (wanted, wantedSince) = (screen, Stage.Time);
        if (paintedFor == default || paintedFor != screen && Stage.Time - wantedSince > SettleTime) paintedFor = screen;
        var picture = Stage.ScreenPictures.Get(NameOf(Table, HasPockets), paintedFor, PaintFor(paintedFor, Table, HasPockets));
        if (shown != picture)
        {
            using var corner = new SKBitmap(1, 1);
            picture.ReadPixels(corner.Info, corner.GetPixels(), corner.RowBytes, 0, 0);
            (shown, edge) = (picture, corner.GetPixel(0, 0));
        }
        var sampling = new SKSamplingOptions(paintedFor == screen ? SKFilterMode.Nearest : SKFilterMode.Linear);
        // Told that nothing below will be seen, the graphics library leaves it out.
        canvas.Clear(edge);
        canvas.DrawImage(picture, PlaceOfPicture(screen), sampling);
    }

    /// <summary>Paints the table while the player is on his way to it.</summary>
    public static void Prepare(Stage stage, TableDesign table, bool hasPockets) =>
        stage.ScreenPictures.Prepare(NameOf(table, hasPockets), PaintFor(stage.Screen, table, hasPockets));

    protected override void Describe(Look look)
    {
        base.Describe(look);
        // The picture for the new size is still to come.
        if (paintedFor != Stage.Screen) look.Change();
    }

    /// <summary>
    /// Where the painted table lies under the balls of this screen: the whole screen once it is painted for it.
    /// </summary>
    SKRect PlaceOfPicture(ScreenSize screen)
    {
        TablePlace from = TablePlace.On(paintedFor), to = TablePlace.On(screen);
        float scale = to.Scale / from.Scale, width = paintedFor.UnitWidth * scale, height = paintedFor.UnitHeight * scale;
        float top = screen.UnitHeight / 2 - to.Y - (paintedFor.UnitHeight / 2 - from.Y) * scale;
        return SKRect.Create((screen.UnitWidth - width) / 2, top, width, height);
    }

    static RoomDesign RoomOf(TableDesign table) => RoomDesign.Find(GameBackgroundDesignResolver.Resolve(table.Name));

    static string NameOf(TableDesign table, bool hasPockets) => $"match {table.Name} {hasPockets}";

    static Action<SKCanvas, SKSizeI> PaintFor(ScreenSize screen, TableDesign table, bool hasPockets) =>
        (strip, _) => Paint(strip, screen, table, hasPockets);

    static void Paint(SKCanvas canvas, ScreenSize screen, TableDesign table, bool hasPockets)
    {
        canvas.Scale(1 / screen.UnitsPerPixel);
        FloorPainter.Paint(canvas, RoomOf(table), new SKSize(screen.UnitWidth, screen.UnitHeight));

        var place = TablePlace.On(screen);
        canvas.Translate(screen.UnitWidth / 2, screen.UnitHeight / 2 - place.Y);
        canvas.Scale(TableMeasures.UnitsPerCentimetre * place.Scale);
        canvas.Translate(-TableShape.Width / 2, -TableShape.Height / 2);
        TableShadow.Paint(canvas, table.Surround);
        var painter = new TablePainter(table, hasPockets);
        painter.PaintUnderneath(canvas);
        painter.Paint(canvas);
    }
}
