using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;

namespace Zorvanta.Game.Ui;

/// <summary>
/// A list of any length, of which only the lines near the window exist. It goes on an object of its own, in the middle of
/// the window: <c>new ScrollGridsView(600, 400, 600, 68, 1, CreateRow)</c>.
/// </summary>
/// <param name="createItem">Makes the item of an index, with its middle as its place.</param>
public sealed class ScrollGridsView(
    float width, float height, float cellWidth, float cellHeight, int perLine, Func<int, DisplayObject> createItem)
    : Component, IFrameUpdated
{
    const int LinesBeyond = 2;
    const float BarWidth = 8;

    readonly Dictionary<int, DisplayObject> lines = [];
    readonly DisplayObject end = new("End") { Components = { new Frame(1, 1) { Color = default } } };
    ScrollView? view;
    int itemsCount;
    (int First, int Last) shown;

    public ScrollView View => view ?? throw new InvalidOperationException("The list is on no stage yet.");

    int LineCount => (itemsCount + perLine - 1) / perLine;

    protected override void OnCreated()
    {
        var content = new DisplayObject("Items") { Children = { end } };
        view = new ScrollView(width, height, content);
        Object.Add(new DisplayObject("Window") { Components = { view }, Children = { content } });
        Object.Add(new DisplayObject("Bar")
        {
            X = width / 2 + Measures.Gap,
            Components = { new ScrollBar(view, height, BarWidth) { Color = Palette.Mist, TrackColor = new SKColor(0x40000000) } },
        });
        Fill();
    }

    /// <summary>Shows so many items, all made anew, with one of them in the middle of the window.</summary>
    public void Show(int count, int indexToFocusOn = 0)
    {
        foreach (var line in lines.Values) line.Destroy();
        lines.Clear();
        shown = (0, -1);
        itemsCount = count;
        // Tells the scroll view how long the list is, whatever of it exists.
        end.Y = 0.5f - LineCount * cellHeight;
        if (view == null) return;
        view.ResetToStart();
        if (view.Range > 0) view.Value = ((indexToFocusOn / perLine + 0.5f) * cellHeight - height / 2) / view.Range;
        Fill();
    }

    void IFrameUpdated.OnFrame(float seconds) => Fill();

    void Fill()
    {
        int first = Math.Max(0, (int)(View.Offset / cellHeight) - LinesBeyond);
        int last = Math.Min(LineCount - 1, (int)((View.Offset + height) / cellHeight) + LinesBeyond);
        if (shown != (first, last)) Fill(first, last);
    }

    void Fill(int first, int last)
    {
        shown = (first, last);
        foreach (int line in lines.Keys.Where(line => line < first || line > last).ToArray())
        {
            lines[line].Destroy();
            lines.Remove(line);
        }
        for (int line = first; line <= last; line++)
            if (!lines.ContainsKey(line)) lines[line] = View.Content.Add(CreateLine(line));
    }

    DisplayObject CreateLine(int line)
    {
        var row = new DisplayObject("Line") { X = width / 2, Y = -(line + 0.5f) * cellHeight };
        for (int i = 0; i < perLine && line * perLine + i < itemsCount; i++)
            row.Add(createItem(line * perLine + i).At((i - (perLine - 1) / 2f) * cellWidth, 0));
        return row;
    }
}
