using SkiaSharp;

namespace Zorvanta.Engine.Resources;

/// <summary>
/// A picture rendered in one size. It has an image of its own until it moves to a page that it shares with others.
/// </summary>
sealed class PaintedPicture(SKImage own, SKSizeI size) : IDisposable
{
    PicturePages.Page? page;

    public SKImage Image => page?.Image ?? own;

    /// <summary>Whether the page was cleared, so that the picture must be rendered again.</summary>
    public bool IsLost => page is { IsCleared: true };

    /// <summary>The picture's area in the image.</summary>
    public SKRect Place { get; private set; } = SKRect.Create(size);

    /// <summary>
    /// The size of the image for a picture. Its sides are odd: Mesa compiles all shaders again for each image side that is a
    /// power of two.
    /// </summary>
    public static SKSizeI ImageFor(SKSizeI size) => new(size.Width | 1, size.Height | 1);

    public void MoveTo(PicturePages.Page newPage, SKRectI place)
    {
        newPage.Paint(own, place);
        own.Dispose();
        (page, Place) = (newPage, SKRect.Create(place.Location, size));
    }

    public void Dispose()
    {
        if (page == null) own.Dispose();
    }
}
