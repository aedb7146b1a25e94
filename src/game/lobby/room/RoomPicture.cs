using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Billiards;

namespace Zorvanta.Game.Lobby;

/// <summary>The room in which the player is at home: his table under its lamp, others beside it in the dark.</summary>
public sealed class RoomPicture(bool hasPockets) : Widget
{
    public TableDesign Table { get; set; } = TableDesigns.All[0];

    public override float Width => Stage.Screen.UnitWidth;
    public override float Height => Stage.Screen.UnitHeight;

    public override void Draw(SKCanvas canvas, float alpha)
    {
        var painter = new Lazy<RoomPainter>(() => new(Table, hasPockets, 1 / Stage.Screen.UnitsPerPixel));
        var picture = Stage.ScreenPictures.Get($"home {Table.Name}", (strip, _) => painter.Value.Paint(strip, Stage.Screen));
        canvas.DrawImage(picture, new SKRect(0, 0, Width, Height), SKSamplingOptions.Default);
        if (painter.IsValueCreated) painter.Value.Dispose();
    }
}
