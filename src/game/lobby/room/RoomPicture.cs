using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Billiards;

namespace Zorvanta.Game.Lobby;

/// <summary>The room in which the player is at home: his table under its lamp, others behind it in the dark.</summary>
public sealed class RoomPicture : Widget
{
    public TableDesign Table { get; set; } = TableDesigns.All[0];
    public bool HasPockets { get; init; }

    public override float Width => Stage.Screen.UnitWidth;
    public override float Height => Stage.Screen.UnitHeight;

    public override void Draw(SKCanvas canvas, float alpha)
    {
        var picture = Stage.ScreenPictures.Get($"home {Table.Name}", CreatePainter());
        canvas.DrawImage(picture, new SKRect(0, 0, Width, Height), SKSamplingOptions.Default);
    }

    Action<SKCanvas, SKSizeI> CreatePainter()
    {
        float unitsPerPixel = Stage.Screen.UnitsPerPixel;
        var painter = new RoomPainter(Table, HasPockets, 1 / unitsPerPixel);
        return (canvas, size) =>
        {
            canvas.Translate(size.Width / 2f, size.Height / 2f);
            canvas.Scale(1 / unitsPerPixel);
            painter.Paint(canvas, new SKSize(size.Width * unitsPerPixel, size.Height * unitsPerPixel));
        };
    }
}
