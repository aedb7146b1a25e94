/*
 * Shows the painted room as a cached screen picture instead of painting it for each frame. Prepare
 * and Draw build the name and the painting action through the same helpers, so Draw can find what
 * Prepare had painted.
 */
using SkiaSharp;
using Zorvanta.Engine;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Equipment;

namespace Zorvanta.Game.Lobby;

/// <summary>The room behind the lobby: the player's table under its lamp, and others beside it in the dark.</summary>
public sealed class RoomPicture(bool hasPockets) : Widget
{
    public TableDesign Table { get; set; } = TableDesigns.All[0];

    public override float Width => Stage.Screen.UnitWidth;
    public override float Height => Stage.Screen.UnitHeight;

    public override void Draw(SKCanvas canvas, float alpha)
    {
        var picture = Stage.ScreenPictures.Get(NameOf(Table, hasPockets), PaintFor(Stage.Screen, Table, hasPockets));
        Stage.ScreenPictures.Draw(canvas, picture, alpha);
    }

    /// <summary>Paints the room before the lobby opens.</summary>
    public static void Prepare(Stage stage, TableDesign table, bool hasPockets) =>
        stage.ScreenPictures.Prepare(NameOf(table, hasPockets), PaintFor(stage.Screen, table, hasPockets));

    /// <summary>
    /// Holds whatever the painting depends on besides the screen, so that another table or another
    /// kind of table gets its own picture.
    /// </summary>
    static string NameOf(TableDesign table, bool hasPockets) => $"home {table.Name} {hasPockets}";

    static Action<SKCanvas, SKSizeI> PaintFor(ScreenSize screen, TableDesign table, bool hasPockets)
    {
        // Creates the painter at the first strip and shares it with the following ones, which
        // keeps its table picture from being painted for each strip.
        var painter = new Lazy<RoomPainter>(() => new(table, hasPockets, 1 / screen.UnitsPerPixel));
        return (strip, _) => painter.Value.Paint(strip, screen);
    }
}
