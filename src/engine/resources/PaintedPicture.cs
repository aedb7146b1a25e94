using SkiaSharp;

namespace Zorvanta.Engine.Resources;

/// <summary>A picture painted for one size: an image of its own, until it moves to a page that it shares with others.</summary>
sealed class PaintedPicture(SKImage own, SKSizeI size) : IDisposable
{
    PicturePages.Page? page;

    public SKImage Image => page?.Image ?? own;

    /// <summary>The page was cleared; the picture must be painted anew.</summary>
    public bool IsLost => page is { IsCleared: true };

    /// <summary>Where in the image it is.</summary>
    public SKRect Place { get; private set; } = SKRect.Create(size);

    /// <summary>
    /// The image to paint a picture of a size in. Mesa compiles its drawing programs once more for each side that is a power of
    /// two, so none is.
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
