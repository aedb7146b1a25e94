using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;

namespace Zorvanta.Game.Ui;

/// <summary>
/// A list of any length whose items are all of one size, several in a line. It goes on an object of its own, in the middle
/// of the window: <c>new ScrollGridsView(600, 400, 600, 68, 1, CreateRow)</c>.
/// </summary>
/// <param name="createItem">Makes the item of an index, with its middle as its place.</param>
public sealed class ScrollGridsView(
    float width, float height, float cellWidth, float cellHeight, int perLine, Func<int, DisplayObject> createItem) : Component
{
    ListView? list;
    int itemsCount, indexToFocusOn;

    public ScrollView View => list?.View ?? throw new InvalidOperationException("The list is on no stage yet.");

    protected override void OnCreated()
    {
        list = Object.Add(new ListView(width, height, cellHeight, CreateLine) { Gap = 0 });
        Show(itemsCount, indexToFocusOn);
    }

    /// <summary>Shows so many items, all made anew, with one of them in the middle of the window.</summary>
    public void Show(int count, int indexToFocusOn = 0)
    {
        (itemsCount, this.indexToFocusOn) = (count, indexToFocusOn);
        if (list == null) return;
        list.Show((count + perLine - 1) / perLine);
        list.GoTo(indexToFocusOn / perLine, 0.5f);
    }

    DisplayObject CreateLine(int line)
    {
        var row = new DisplayObject("Line") { Components = { new Frame(width, cellHeight) { Color = SKColors.Transparent } } };
        for (int i = 0; i < perLine && line * perLine + i < itemsCount; i++)
            row.Add(createItem(line * perLine + i).At((i - (perLine - 1) / 2f) * cellWidth, 0));
        return row;
    }
}
