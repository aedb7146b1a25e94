using SkiaSharp;

namespace Zorvanta.Engine.Display;

/// <summary>
/// The area in which an object reacts to the pointer, with its event handlers. Events go to the topmost area under the pointer. A
/// drag or a wheel event without a handler there goes to the nearest ancestor with one.
/// </summary>
public sealed class TouchArea : Component
{
    /// <summary>The size of the area, centred on the object's position; null for the widget's box.</summary>
    public SKSize? Size { get; set; }

    /// <summary>Makes the area a circle instead of a box.</summary>
    public float? Radius { get; set; }

    public bool IsEnabled { get; set; } = true;

    public Action? Clicked { get; set; }

    /// <summary>Runs before each click. If it returns false, the click is ignored.</summary>
    public Func<bool>? MayClick { get; set; }

    public Action? DoubleClicked { get; set; }

    /// <summary>
    /// Called with true when the pointer is pressed on the area, and with false when it is released, wherever that is.
    /// </summary>
    public Action<bool>? Pressed { get; set; }

    /// <summary>
    /// The press was cancelled with the Escape key or by leaving the window. <see cref="Pressed"/> with false follows.
    /// </summary>
    public Action? Cancelled { get; set; }

    /// <summary>Called with true when the pointer enters the area, and with false when it leaves.</summary>
    public Action<bool>? Hovered { get; set; }

    public Action? DragStarted { get; set; }

    /// <summary>Called with the distance that the pressed pointer moved since the last frame, in UI units, y upwards.</summary>
    public Action<SKPoint>? Dragged { get; set; }

    public Action? DragEnded { get; set; }

    /// <summary>Called when the pressed pointer returns to the area, or leaves it.</summary>
    public Action? DragOver { get; set; }
    public Action? DragOut { get; set; }

    /// <summary>Called with the number of wheel steps; upwards is positive.</summary>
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
