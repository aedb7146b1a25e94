using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Input;
using Zorvanta.Engine.Widgets;

namespace Zorvanta.Game.Ui;

/// <summary>
/// A scrolling list of any length, with rows of any height. Only the rows near the visible part exist. The list moves by wheel,
/// scroll bar, dragging and keys. Add it to an object of its own, at the centre of the visible part.
/// </summary>
/// <param name="usualHeight">The height that is assumed for a row until it has been created.</param>
/// <param name="createRow">Creates the row for an index. Its X position is relative to the centre of the list.</param>
public sealed class ListView(float width, float height, float usualHeight, Func<int, DisplayObject> createRow)
    : Component, ILateUpdated
{
    const float Beyond = 140, BarWidth = 8, KeyStep = 70;

    readonly Dictionary<int, DisplayObject> rows = [];
    readonly List<float> heights = [];
    readonly DisplayObject end = new("End") { Components = { new Frame(1, 1) { Color = default } } };
    float[] tops = [0];
    ScrollView? view;
    bool isAtEnd;

    public float Gap { get; init; } = Measures.Near;

    /// <summary>Whether the list scrolls to new rows if the player is at its end, as in a chat.</summary>
    public bool FollowsEnd { get; init; }

    public int Count => heights.Count;

    /// <summary>The indices of the first and last row that are at least partly visible.</summary>
    public (int First, int Last) Seen => (At(View.Offset), At(View.Offset + height));

    public ScrollView View => view ?? throw new InvalidOperationException("The list is on no stage yet.");

    /// <summary>Replaces all rows by a number of new ones, and scrolls to the first.</summary>
    public void Show(int count)
    {
        Clear();
        heights.Clear();
        heights.AddRange(Enumerable.Repeat(usualHeight, count));
        Measure();
        if (view == null) return;
        view.ResetToStart();
        Fill();
    }

    /// <summary>Adds rows at the end.</summary>
    public void Add(int count = 1)
    {
        bool follows = FollowsEnd && (isAtEnd || view == null || view.Offset >= view.Range - 1);
        heights.AddRange(Enumerable.Repeat(usualHeight, count));
        Measure();
        if (follows) GoToEnd();
    }

    /// <summary>Adds rows before the first one. The visible rows stay in place, but their indices grow.</summary>
    public void AddAbove(int count)
    {
        heights.InsertRange(0, Enumerable.Repeat(usualHeight, count));
        var moved = rows.ToArray();
        rows.Clear();
        foreach (var (index, row) in moved) rows[index + count] = row;
        Measure();
        view?.Shift(tops[count]);
    }

    /// <summary>Creates the rows again, because their contents have changed.</summary>
    public void Renew() => Clear();

    /// <summary>
    /// Scrolls to a row. It appears at the top for a place of 0, in the middle for 0.5 and at the bottom for 1.
    /// </summary>
    public void GoTo(int index, float place = 0)
    {
        isAtEnd = false;
        if (Count == 0) return;
        index = Math.Clamp(index, 0, Count - 1);
        // The first jump creates the rows there, the second one uses their real heights.
        for (int i = 0; i < 2; i++) Jump(tops[index] - place * (height - heights[index]));
    }

    public void GoToEnd()
    {
        isAtEnd = true;
        if (view != null) Jump(float.MaxValue);
    }

    protected override void OnCreated()
    {
        var content = new DisplayObject("Rows") { Children = { end } };
        view = new ScrollView(width, height, content);
        Object.Add(new DisplayObject("Window") { Components = { view }, Children = { content } });
        Object.Add(new DisplayObject("Edges") { Components = { new ScrollShade(view, width, height) } });
        Object.Add(new DisplayObject("Bar")
        {
            X = width / 2 + Measures.Gap,
            Components = { new ScrollBar(view, height, BarWidth) { Color = Palette.Mist, TrackColor = new SKColor(0x40000000) } },
        });
        if (isAtEnd) GoToEnd();
        else Fill();
    }

    void ILateUpdated.OnLateFrame()
    {
        Listen();
        Fill();
    }

    void Listen()
    {
        var input = Stage.Input;
        // If there are several lists, the keys move the one under the pointer.
        if (input.Hovered?.Object.GetAbove<ListView>() is { } other && other != this) return;
        if (input.WentDown(Key.PageUp)) View.ScrollBy(-height * 0.9f);
        if (input.WentDown(Key.PageDown)) View.ScrollBy(height * 0.9f);
        if (input.Focus != null) return;
        if (input.WentDown(Key.Up)) View.ScrollBy(-KeyStep);
        if (input.WentDown(Key.Down)) View.ScrollBy(KeyStep);
        if (input.WentDown(Key.Home)) GoTo(0);
        if (input.WentDown(Key.End)) GoToEnd();
    }

    void Jump(float offset)
    {
        View.Jump(offset);
        Fill();
    }

    /// <summary>Creates the missing rows near the visible part, until the real heights of all of them are known.</summary>
    void Fill()
    {
        // The player has scrolled away from the end, so the list must not return there.
        if (isAtEnd && View.Offset < View.Range - 1) isAtEnd = false;
        bool isSettled = Count == 0;
        while (!isSettled)
        {
            int first = At(View.Offset - Beyond), last = At(View.Offset + height + Beyond), anchor = At(View.Offset);
            float top = tops[anchor];
            isSettled = true;
            for (int i = first; i <= last; i++)
            {
                if (!rows.TryGetValue(i, out var row)) row = rows[i] = Create(i);
                float rowHeight = Stack.BoxOf(row).Height;
                if (Math.Abs(rowHeight - heights[i]) < 0.01f) continue;
                heights[i] = rowHeight;
                isSettled = false;
            }
            if (isSettled) break;
            Measure();
            if (isAtEnd) View.Jump(float.MaxValue);
            else View.Shift(tops[anchor] - top);
        }
        Place();
    }

    DisplayObject Create(int index)
    {
        var row = View.Content.Add(createRow(index));
        row.X += width / 2;
        return row;
    }

    void Place()
    {
        int first = Count == 0 ? 0 : At(View.Offset - Beyond), last = Count == 0 ? -1 : At(View.Offset + height + Beyond);
        foreach (var (index, row) in rows.ToArray())
        {
            if (index < first || index > last)
            {
                row.Destroy();
                rows.Remove(index);
                continue;
            }
            row.Y = -tops[index] - Stack.BoxOf(row).Bottom;
        }
    }

    void Clear()
    {
        foreach (var row in rows.Values) row.Destroy();
        rows.Clear();
    }

    void Measure()
    {
        if (tops.Length != Count + 1) tops = new float[Count + 1];
        for (int i = 0; i < Count; i++) tops[i + 1] = tops[i] + heights[i] + Gap;
        // This object marks the end of the list for the scroll view, even if the last rows don't exist.
        end.Y = 0.5f - Math.Max(1, tops[Count] - Gap);
    }

    /// <summary>Returns the index of the row at a distance from the start of the list.</summary>
    int At(float offset)
    {
        int found = Array.BinarySearch(tops, offset);
        return Math.Clamp(found >= 0 ? found : ~found - 1, 0, Math.Max(0, Count - 1));
    }
}
