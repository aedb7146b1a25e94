using SkiaSharp;

namespace Zorvanta.Engine.Resources;

/// <summary>A picture painted for one size: an image of its own, until it moves to a page that it shares with others.</summary>
sealed class PaintedPicture(SKImage own) : IDisposable
{
    PicturePages.Page? page;

    public SKImage Image => page?.Image ?? own;

    /// <summary>The page was cleared; the picture must be painted anew.</summary>
    public bool IsLost => page is { IsCleared: true };

    /// <summary>Where in the image it is.</summary>
    public SKRect Place { get; private set; } = own.Info.Rect;

    public void MoveTo(PicturePages.Page newPage, SKRectI place)
    {
        newPage.Paint(own, place);
        own.Dispose();
        (page, Place) = (newPage, place);
    }

    public void Dispose()
    {
        if (page == null) own.Dispose();
    }
}
