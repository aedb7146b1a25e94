using SkiaSharp;

namespace Zorvanta.Engine.Display;

/// <summary>A component that draws something, in a box with a size.</summary>
public abstract class Widget : Component
{
    public virtual float Width { get; set; }
    public virtual float Height { get; set; }

    /// <summary>
    /// The point of the box that lies on the object's position: (0, 0) is the top left corner, (1, 1) the bottom right.
    /// </summary>
    public SKPoint Pivot { get; set; } = Pivots.Center;

    public SKColor Color { get; set; } = SKColors.White;

    /// <summary>The box in the object's coordinates, with y upwards.</summary>
    public SKRect Box =>
        new(-Pivot.X * Width, -(1 - Pivot.Y) * Height, (1 - Pivot.X) * Width, Pivot.Y * Height);

    /// <summary>
    /// The area that the widget may draw on, in the object's coordinates. Only this part of the screen is redrawn when something
    /// in <see cref="Describe"/> changes. By default that is the whole screen.
    /// </summary>
    public virtual SKRect Reach => Look.Everywhere;

    internal bool HasFailed { get; private set; }

    // Widgets draw from their top left corner, with y downwards.
    internal SKMatrix FromTopLeft => new(1, 0, -Pivot.X * Width, 0, -1, Pivot.Y * Height, 0, 0, 1);

    /// <summary>
    /// Draws the widget in UI units. The origin of the canvas is the box's top left corner, with y downwards.
    /// <paramref name="alpha"/> includes the opacity of all ancestors.
    /// </summary>
    public abstract void Draw(SKCanvas canvas, float alpha);

    /// <summary>Reports an error of the widget and hides it, since it would fail again in each frame.</summary>
    internal void Fail(Exception error)
    {
        HasFailed = true;
        Object.Stage?.Report(error);
    }

    protected static SKColor Fade(SKColor color, float alpha) => color.WithAlpha((byte)(color.Alpha * alpha));

    /// <summary>
    /// Records what the widget's picture depends on besides its position, box and colour, so that the stage is drawn only when
    /// something changes. By default these are the fields of the class. Widgets that occur in hundreds, and those that show the
    /// data of other objects, override it.
    /// </summary>
    protected internal virtual void Describe(Look look) => look.AddFields(this);
}
