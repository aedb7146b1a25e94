/*
 * Draws one picture, either set directly or found by name in the stage's atlases, with tint,
 * partial fill and mirroring. The lookup runs each time Shown is read, so a new name takes effect
 * without further calls. Draw remembers where the object was last drawn, and both Draw and
 * Describe compare that with its present place to tell a moving sprite from a resting one.
 */
using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Resources;

namespace Zorvanta.Engine.Widgets;

/// <summary>Shows a picture of an atlas. By default it has the size of the picture.</summary>
public sealed class Sprite : Widget
{
    readonly SKPaint paint = new();
    SKColor tint = SKColors.White;
    float width, height;
    SKMatrix drawnAt;

    public Sprite() { }

    public Sprite(string atlas, string name) => (Atlas, Name) = (atlas, name);

    public string Atlas { get; set; } = "";

    /// <summary>The picture's name; empty to show nothing.</summary>
    public string Name { get; set; } = "";

    /// <summary>A picture outside of the atlases, shown instead of the named one.</summary>
    public Picture? Picture { get; set; }

    /// <summary>The visible share of the picture, from 0 to 1, beginning at <see cref="FillFrom"/>.</summary>
    public float Fill { get; set; } = 1;
    public FillFrom FillFrom { get; set; }

    public bool IsMirrored { get; set; }

    public override float Width
    {
        // Setting 0 or less returns to the picture's own width; without a picture that is 0.
        get => width > 0 ? width : Shown?.Width ?? 0;
        set => width = value;
    }

    public override float Height
    {
        get => height > 0 ? height : Shown?.Height ?? 0;
        set => height = value;
    }

    public override SKRect Reach => Box;

    /// <summary>
    /// Without a stage there are no atlases to search, so a named picture counts as missing until
    /// then.
    /// </summary>
    Picture? Shown =>
        Picture ?? (Name.Length > 0 && ((DisplayObject?)this)?.Stage is { } stage ? stage.Atlases.Find(Atlas, Name) : null);

    public override void Draw(SKCanvas canvas, float alpha)
    {
        if (Fill <= 0 || Shown is not { } picture) return;
        if (tint != Color)
        {
            tint = Color;
            paint.ColorFilter?.Dispose();
            // The filter multiplies only the colours; the tint's alpha goes into the paint's
            // colour below. White would change nothing, so it needs no filter.
            var opaque = tint.WithAlpha(255);
            paint.ColorFilter = opaque == SKColors.White ? null : SKColorFilter.CreateBlendMode(opaque, SKBlendMode.Modulate);
        }
        paint.Color = SKColors.White.WithAlpha((byte)(tint.Alpha * alpha));
        var box = new SKRect(0, 0, Width, Height);
        if (Fill < 1) FillFrom.Clip(canvas, box, Fill);
        // Comes after the clip, so the side chosen by FillFrom isn't mirrored along with the
        // picture.
        if (IsMirrored) canvas.Scale(-1, 1, box.MidX, 0);
        // The first drawing has no earlier place to compare with and counts as still.
        bool isStill = drawnAt == default || Object.Arranged == drawnAt;
        drawnAt = Object.Arranged;
        picture.Draw(canvas, box, paint, isStill, Stage.PaintingTime);
        if (Fill < 1) canvas.Restore();
    }

    protected internal override void Describe(Look look)
    {
        look.Add(Shown);
        // Becomes true once the sprite has been drawn at its present place, so the look changes
        // once more after a movement ends.
        look.Add(Object.Arranged == drawnAt);
        look.Add(Fill);
        look.Add(FillFrom);
        look.Add(IsMirrored);
    }
}
