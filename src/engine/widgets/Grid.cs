using Zorvanta.Engine.Display;

namespace Zorvanta.Engine.Widgets;

/// <summary>Lays the object's children out in lines from the top left, leaving out those that are not active.</summary>
public sealed class Grid : Component, IStarted
{
    public float CellWidth { get; set; } = 100;
    public float CellHeight { get; set; } = 100;

    /// <summary>Items in a line; 0 puts all in one column.</summary>
    public int PerLine { get; set; }

    public void OnStart() => Reposition();

    public void Reposition()
    {
        int perLine = Math.Max(1, PerLine), index = 0;
        foreach (var child in Object.Children)
        {
            if (!child.IsActive) continue;
            child.X = index % perLine * CellWidth;
            child.Y = -(index / perLine) * CellHeight;
            index++;
        }
    }
}
