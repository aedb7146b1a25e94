using SkiaSharp;

namespace Zorvanta.Engine.Resources;

/// <summary>
/// Large images that many small pictures share. The graphics card draws everything from one image in a single step, which makes
/// screens full of icons several times faster. The pages exist only on the card, so adding a picture costs no more than its own
/// size.
/// </summary>
sealed class PicturePages
{
    // Not a power of two, for which Mesa would compile all shaders again.
    const int PageSize = 1000, LargestPicture = 512, Gap = 1;

    // Old pages are removed, or pictures that are no longer shown would use more and more memory. Large screens may need more
    // than this number at once.
    const int MostPages = 8, DrawingsToForget = 600;

    readonly List<Page> pages = [];
    long drawings;
    readonly List<PaintedPicture> waiting = [];

    /// <summary>Whether the last drawing rendered pictures that are not on a page yet.</summary>
    public bool HasNew => waiting.Count > 0;

    static bool Fits(SKSizeI size) => Math.Max(size.Width, size.Height) <= LargestPicture;

    /// <summary>Adds a picture, unless it is too large to share a page.</summary>
    public void Add(PaintedPicture picture)
    {
        if (Fits(picture.Image.Info.Size)) waiting.Add(picture);
    }

    /// <summary>Removes a picture that may still wait for a page, because its image is disposed.</summary>
    public void Forget(PaintedPicture picture) => waiting.Remove(picture);

    /// <summary>
    /// Moves the pictures of the last drawing to a page. This happens before each drawing and for all of them at once, because
    /// without a graphics card each change copies the page.
    /// </summary>
    public void Settle(GRRecordingContext? card)
    {
        drawings++;
        if (pages.Count > MostPages && pages.SkipLast(1).MinBy(page => page.LastDrawing) is { } forgotten
            && forgotten.LastDrawing + DrawingsToForget < drawings)
        {
            forgotten.Clear();
            pages.Remove(forgotten);
        }
        foreach (var picture in waiting)
        {
            var size = picture.Image.Info.Size;
            if (pages.Count == 0 || !pages[^1].TryReserve(size, out var place))
            {
                pages.Add(new Page(this, DrawingSurfaces.Create(card, new SKImageInfo(PageSize, PageSize))));
                pages[^1].TryReserve(size, out place);
            }
            picture.MoveTo(pages[^1], place);
        }
        waiting.Clear();
    }

    public void Clear()
    {
        foreach (var page in pages) page.Clear();
        pages.Clear();
    }

    public sealed class Page(PicturePages book, SKSurface surface)
    {
        SKImage? image;
        int x, y, rowHeight;

        /// <summary>The current content of the page.</summary>
        public SKImage Image
        {
            get
            {
                LastDrawing = book.drawings;
                return image ??= surface.Snapshot();
            }
        }

        /// <summary>The number of the last drawing that used the page.</summary>
        public long LastDrawing { get; private set; }

        public bool IsCleared { get; private set; }

        // Fills the page in rows from top to bottom.
        public bool TryReserve(SKSizeI size, out SKRectI place)
        {
            if (x + size.Width > PageSize) (x, y, rowHeight) = (0, y + rowHeight + Gap, 0);
            place = SKRectI.Create(x, y, size.Width, size.Height);
            if (place.Bottom > PageSize) return false;
            x += size.Width + Gap;
            rowHeight = Math.Max(rowHeight, size.Height);
            return true;
        }

        public void Paint(SKImage picture, SKRectI place)
        {
            image?.Dispose();
            image = null;
            surface.Canvas.DrawImage(picture, place.Left, place.Top, SKSamplingOptions.Default);
        }

        public void Clear()
        {
            IsCleared = true;
            image?.Dispose();
            surface.Dispose();
        }
    }
}
