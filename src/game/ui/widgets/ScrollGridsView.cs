using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;

namespace Zorvanta.Game.Ui;

/// <summary>
/// A scrolling list of any length with several items per line, all of one size. Add it to an object of its own, at the centre of
/// the visible part: <c>new ScrollGridsView(600, 400, 600, 68, 1, CreateRow)</c>.
/// </summary>
/// <param name="createItem">Creates the item for an index, centred on its position.</param>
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

    /// <summary>Replaces all items by a number of new ones, and scrolls so that one of them is in the middle.</summary>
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
