using SkiaSharp;
using Zorvanta.Engine;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Equipment;

namespace Zorvanta.Game.Billiards;

/// <summary>
/// The room and the table, painted into one picture of exactly the screen's size, so that drawing it is a plain copy.
/// </summary>
public sealed class Backdrop : Widget
{
    /// <summary>
    /// How long the window must keep its size before the picture is painted again, in seconds. Until then the old one is scaled.
    /// </summary>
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
        // Clearing tells the graphics library that nothing below is visible, so it skips drawing that.
        canvas.Clear(edge);
        canvas.DrawImage(picture, PlaceOfPicture(screen), sampling);
    }

    /// <summary>Paints the picture in advance, while the player is still on the way to the table.</summary>
    public static void Prepare(Stage stage, TableDesign table, bool hasPockets) =>
        stage.ScreenPictures.Prepare(NameOf(table, hasPockets), PaintFor(stage.Screen, table, hasPockets));

    protected override void Describe(Look look)
    {
        base.Describe(look);
        // The picture for the new size isn't painted yet.
        if (paintedFor != Stage.Screen) look.Change();
    }

    /// <summary>
    /// Returns where to draw the picture so that its table lies under the balls: the whole screen if it was painted for this
    /// size.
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
