using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Ui;

/// <summary>Short methods to build a layout and place its parts.</summary>
public static class Layout
{
    public static DisplayObject At(this DisplayObject subject, float x, float y)
    {
        (subject.X, subject.Y) = (x, y);
        return subject;
    }

    public static DisplayObject Named(this DisplayObject subject, string name)
    {
        subject.Name = name;
        return subject;
    }

    public static DisplayObject With(this DisplayObject subject, params ReadOnlySpan<DisplayObject> children)
    {
        foreach (var child in children) subject.Add(child);
        return subject;
    }

    public static DisplayObject With(this DisplayObject subject, Component component)
    {
        subject.Add(component);
        return subject;
    }

    /// <summary>Places objects side by side with a gap between them. The row is centred.</summary>
    public static DisplayObject Row(float gap, params ReadOnlySpan<DisplayObject> items)
    {
        var row = new DisplayObject("Row").With(items);
        float x = gap;
        foreach (var item in items) x -= item.Widget!.Width + gap;
        x /= 2;
        foreach (var item in items)
        {
            item.X = x - item.Widget!.Box.Left;
            x += item.Widget.Width + gap;
        }
        return row;
    }

    /// <summary>Places objects one below the other with a gap between them. The column is centred.</summary>
    public static DisplayObject Column(float gap, params ReadOnlySpan<DisplayObject> items)
    {
        var column = new DisplayObject("Column").With(items);
        float y = -gap;
        foreach (var item in items) y += item.Widget!.Height + gap;
        y /= 2;
        foreach (var item in items)
        {
            item.Y = y - item.Widget!.Box.Bottom;
            y -= item.Widget.Height + gap;
        }
        return column;
    }
}
