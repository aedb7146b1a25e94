using SkiaSharp;

namespace Zorvanta.Engine.Display;

/// <summary>Something that draws itself on its object, in a box of a size of its own.</summary>
public abstract class Widget : Component
{
    public virtual float Width { get; set; }
    public virtual float Height { get; set; }

    /// <summary>
    /// The point of the box that stands on the object's place: (0, 0) is its top left corner, (1, 1) its bottom right.
    /// </summary>
    public SKPoint Pivot { get; set; } = Pivots.Center;

    public SKColor Color { get; set; } = SKColors.White;

    /// <summary>The box in the object's own coordinates, y upwards.</summary>
    public SKRect Box =>
        new(-Pivot.X * Width, -(1 - Pivot.Y) * Height, (1 - Pivot.X) * Width, Pivot.Y * Height);

    /// <summary>
    /// Where all of it is seen that <see cref="Describe"/> notes, in the object's own coordinates: when it changes, only that part
    /// of the screen is drawn anew. Anywhere, unless the widget knows better.
    /// </summary>
    public virtual SKRect Reach => Look.Everywhere;

    internal bool HasFailed { get; private set; }

    // A widget draws with y downwards from its top left corner.
    internal SKMatrix FromTopLeft => new(1, 0, -Pivot.X * Width, 0, -1, Pivot.Y * Height, 0, 0, 1);

    /// <summary>
    /// Draws the widget in UI units; the canvas's origin is the box's top left corner, with y downwards.
    /// <paramref name="alpha"/> is that of the object with all above it.
    /// </summary>
    public abstract void Draw(SKCanvas canvas, float alpha);

    /// <summary>A widget that has failed would fail in each frame: it is shown no more.</summary>
    internal void Fail(Exception error)
    {
        HasFailed = true;
        Object.Stage?.Report(error);
    }

    protected static SKColor Fade(SKColor color, float alpha) => color.WithAlpha((byte)(color.Alpha * alpha));

    /// <summary>
    /// Notes what the widget is drawn from besides its place, its box and its colour, so that the stage is drawn only when
    /// something changes. The fields of the class are noted unless it knows better: those that are drawn in hundreds, and those
    /// that show what others hold.
    /// </summary>
    protected internal virtual void Describe(Look look) => look.AddFields(this);
}
