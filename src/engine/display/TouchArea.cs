using SkiaSharp;

namespace Zorvanta.Engine.Display;

/// <summary>
/// Where an object can be touched, and what happens then. Each event goes to the topmost area under the pointer; a drag or a
/// turn of the wheel that it has no use for goes to the nearest area above it in the tree that has one.
/// </summary>
public sealed class TouchArea : Component
{
    /// <summary>The touchable box around the object's place; the widget's box when none.</summary>
    public SKSize? Size { get; set; }

    /// <summary>For a round area, in place of a box.</summary>
    public float? Radius { get; set; }

    public bool IsEnabled { get; set; } = true;

    public Action? Clicked { get; set; }

    /// <summary>Asked before each click; one that it refuses has never happened.</summary>
    public Func<bool>? MayClick { get; set; }

    public Action? DoubleClicked { get; set; }

    /// <summary>True when the pointer goes down on the area, false when it is let go, wherever that is.</summary>
    public Action<bool>? Pressed { get; set; }

    /// <summary>The player takes the press back, with the Escape key or by leaving the window; the letting go follows.</summary>
    public Action? Cancelled { get; set; }

    /// <summary>True when the pointer comes over the area, false when it leaves.</summary>
    public Action<bool>? Hovered { get; set; }

    public Action? DragStarted { get; set; }

    /// <summary>How far the pressed pointer moved since the last frame, in UI units, y upwards.</summary>
    public Action<SKPoint>? Dragged { get; set; }

    public Action? DragEnded { get; set; }

    /// <summary>The pressed pointer comes back over the area, or leaves it.</summary>
    public Action? DragOver { get; set; }
    public Action? DragOut { get; set; }

    /// <summary>Steps of the wheel, upwards positive.</summary>
    public Action<float>? Scrolled { get; set; }

    /// <summary>Whether a point of the stage is in the area.</summary>
    public bool Contains(SKPoint point)
    {
        if (!IsEnabled || !IsShown) return false;
        var local = Object.FromStage(point);
        if (Radius is { } radius) return local.Length <= radius;
        if (Size is { } size) return Math.Abs(local.X) <= size.Width / 2 && Math.Abs(local.Y) <= size.Height / 2;
        return Object.Widget is { } widget && widget.Box.Contains(local);
    }
}
