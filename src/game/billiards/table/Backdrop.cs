using SkiaSharp;
using Zorvanta.Engine;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Resources;

namespace Zorvanta.Game.Billiards;

/// <summary>
/// All that stands still in a match, the room and the table, painted into one picture of exactly the screen's size: showing it
/// is a plain copy.
/// </summary>
public sealed class Backdrop : Widget
{
    /// <summary>While the window is being resized the old picture goes with the table, in seconds.</summary>
    const double SettleTime = 0.25;

    SKImage? picture;
    SKColor edge;
    ScreenSize paintedFor, wanted;
    double wantedSince;

    public RoomDesign Room { get; set; } = RoomDesign.All[0];
    public TableDesign Table { get; set; } = TableDesigns.All[0];
    public bool HasPockets { get; set; }

    public override float Width => Stage.Screen.UnitWidth;
    public override float Height => Stage.Screen.UnitHeight;

    public override void Draw(SKCanvas canvas, float alpha)
    {
        var screen = Stage.Screen;
        if (screen != wanted) (wanted, wantedSince) = (screen, Stage.Time);
        if (picture == null || paintedFor != screen && Stage.Time - wantedSince > SettleTime) Paint(screen);
        var sampling = new SKSamplingOptions(paintedFor == screen ? SKFilterMode.Nearest : SKFilterMode.Linear);
        // Told that nothing below will be seen, the graphics library leaves it out.
        canvas.Clear(edge);
        canvas.DrawImage(picture!, PlaceOfPicture(screen), sampling);
    }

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

    protected override void OnDestroyed() => picture?.Dispose();

    void Paint(ScreenSize screen)
    {
        picture?.Dispose();
        paintedFor = screen;
        // The player waits for the table.
        picture = ScreenPictures.PaintInStrips(new(screen.Width, screen.Height), (canvas, _) => Paint(canvas, screen));
        using var pixels = picture.PeekPixels();
        edge = pixels.GetPixelColor(0, 0);
    }

    void Paint(SKCanvas canvas, ScreenSize screen)
    {
        canvas.Scale(1 / screen.UnitsPerPixel);
        RoomPainter.Paint(canvas, Room, new SKSize(screen.UnitWidth, screen.UnitHeight));

        var place = TablePlace.On(screen);
        canvas.Translate(screen.UnitWidth / 2, screen.UnitHeight / 2 - place.Y);
        canvas.Scale(TableMeasures.UnitsPerCentimetre * place.Scale);
        canvas.Translate(-TableShape.Width / 2, -TableShape.Height / 2);
        TableShadow.Paint(canvas, Table.Surround);
        var painter = new TablePainter(Table, HasPockets);
        painter.PaintUnderneath(canvas);
        painter.Paint(canvas);
    }
}
