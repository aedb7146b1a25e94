using SkiaSharp;

namespace Zorvanta.Engine.Resources;

/// <summary>
/// Large images that many small pictures share. The graphics card draws all that come from one image in one go, which makes a
/// screen full of icons several times as fast. They are on the card alone: a new picture costs no more than its own size.
/// </summary>
sealed class PicturePages
{
    // A power of two would have Mesa compile each of its drawing programs once more.
    const int PageSize = 1000, LargestPicture = 512, Gap = 1;

    // What is no longer shown would fill more and more. A large screen may need more than these at once.
    const int MostPages = 8, DrawingsToForget = 600;

    readonly List<Page> pages = [];
    long drawings;
    readonly List<PaintedPicture> waiting = [];

    /// <summary>Whether the last drawing has brought pictures that are in no page yet.</summary>
    public bool HasNew => waiting.Count > 0;

    static bool Fits(SKSizeI size) => Math.Max(size.Width, size.Height) <= LargestPicture;

    /// <summary>Takes a picture in, unless it is too large to share a page.</summary>
    public void Add(PaintedPicture picture)
    {
        if (Fits(picture.Image.Info.Size)) waiting.Add(picture);
    }

    /// <summary>
    /// Before each drawing, sets the pictures that came with the last one, all at once: without a graphics card, a page that
    /// has changed is copied.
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

        /// <summary>The page as it is now.</summary>
        public SKImage Image
        {
            get
            {
                LastDrawing = book.drawings;
                return image ??= surface.Snapshot();
            }
        }

        /// <summary>The last one that has shown something of it.</summary>
        public long LastDrawing { get; private set; }

        public bool IsCleared { get; private set; }

        // Rows from top to bottom, as one sets type.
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
