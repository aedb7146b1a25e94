using SkiaSharp;

namespace Zorvanta.Engine.Resources;

/// <summary>
/// Large images that many small pictures share. The graphics card draws all that come from one image in one go, which makes a
/// screen full of icons several times as fast.
/// </summary>
sealed class PicturePages : IDisposable
{
    const int PageSize = 1024, LargestPicture = 256, Gap = 1;

    readonly List<Page> pages = [];

    /// <summary>Paints a picture on a page; none when it is too large to share one.</summary>
    public PaintedPicture? Paint(int width, int height, Action<SKCanvas> paint)
    {
        if (Math.Max(width, height) > LargestPicture) return null;
        if (pages.Count == 0 || !pages[^1].TryReserve(width, height, out var place))
        {
            pages.Add(new Page());
            pages[^1].TryReserve(width, height, out place);
        }
        var page = pages[^1];
        page.Paint(place, paint);
        return new PaintedPicture(() => page.Image, place);
    }

    public void Dispose()
    {
        foreach (var page in pages) page.Dispose();
        pages.Clear();
    }

    sealed class Page : IDisposable
    {
        readonly SKSurface surface = SKSurface.Create(new SKImageInfo(PageSize, PageSize));
        SKImage? image;
        int x, y, rowHeight;

        /// <summary>The page as it is now; taken anew after pictures came to it.</summary>
        public SKImage Image => image ??= surface.Snapshot();

        // Rows from top to bottom, as one sets type.
        public bool TryReserve(int width, int height, out SKRectI place)
        {
            if (x + width > PageSize) (x, y, rowHeight) = (0, y + rowHeight + Gap, 0);
            place = SKRectI.Create(x, y, width, height);
            if (place.Bottom > PageSize) return false;
            x += width + Gap;
            rowHeight = Math.Max(rowHeight, height);
            return true;
        }

        public void Paint(SKRectI place, Action<SKCanvas> paint)
        {
            image = null;
            var canvas = surface.Canvas;
            canvas.Save();
            canvas.ClipRect(place);
            canvas.Translate(place.Left, place.Top);
            paint(canvas);
            canvas.Restore();
        }

        public void Dispose()
        {
            image?.Dispose();
            surface.Dispose();
        }
    }
}
