using System.Diagnostics;
using SkiaSharp;
using Zorvanta.Engine.Resources;

namespace Zorvanta.Engine.Widgets;

/// <summary>
/// Frames as pictures, pixel for pixel as large as they are shown: a shadow, a gradient and a border cost far more to draw than
/// to copy, and copies from one page go to the graphics card together.
/// </summary>
sealed class FramePictures(Stage stage)
{
    readonly SKPaint paint = new();
    readonly Dictionary<FrameLook, PaintedPicture> pictures = [];
    ScreenSize paintedFor;

    /// <summary>The pictures are made for the screen: where it is zoomed, frames are painted.</summary>
    public bool IsOff { get; set; }

    /// <summary>Whether the first to draw this look has its picture to paint.</summary>
    public bool MustPaint(in FrameLook look) => PicturePages.Fits(SizeOf(look))
        && !(paintedFor == stage.Screen && pictures.TryGetValue(look, out var picture) && !picture.IsLost);

    /// <summary>Draws a frame whose top left corner is at the canvas's origin; false when it is too large to be kept.</summary>
    /// <param name="isStraight">Neither turned nor scaled: it is shown on whole pixels, as sharp as it was painted.</param>
    public bool Draw(SKCanvas canvas, Frame frame, in FrameLook look, float alpha, bool isStraight)
    {
        if (IsOff) return false;
        if (paintedFor != stage.Screen) pictures.Clear();
        paintedFor = stage.Screen;
        float scale = 1 / stage.Screen.UnitsPerPixel, margin = MarginOf(look);
        if (!pictures.TryGetValue(look, out var picture) || picture.IsLost)
        {
            var size = SizeOf(look);
            if (!PicturePages.Fits(size)) return false;
            long began = Stopwatch.GetTimestamp();
            using var surface = SKSurface.Create(new SKImageInfo(size.Width, size.Height));
            surface.Canvas.Translate(margin, margin);
            surface.Canvas.Scale(scale);
            frame.Paint(surface.Canvas, 1);
            stage.Atlases.Pages.Add(pictures[look] = picture = new PaintedPicture(surface.Snapshot()));
            stage.PaintingTime.Spend(began);
        }
        var place = SKRect.Create(-margin / scale, -margin / scale, picture.Place.Width / scale, picture.Place.Height / scale);
        if (isStraight)
        {
            var corner = frame.Object.Arranged.MapPoint(frame.Box.Left, frame.Box.Bottom);
            float x = stage.Screen.Width / 2f + corner.X * scale, y = stage.Screen.Height / 2f - corner.Y * scale;
            place.Offset((MathF.Round(x) - x) / scale, (MathF.Round(y) - y) / scale);
        }
        paint.Color = SKColors.Black.WithAlpha((byte)(255 * alpha));
        var sampling = isStraight ? SKSamplingOptions.Default : new SKSamplingOptions(SKFilterMode.Linear);
        canvas.DrawImage(picture.Image, picture.Place, place, sampling, paint);
        return true;
    }

    /// <summary>The room for the shadow, in pixels.</summary>
    float MarginOf(in FrameLook look) => MathF.Ceiling(look.Margin / stage.Screen.UnitsPerPixel) + 1;

    SKSizeI SizeOf(in FrameLook look)
    {
        float scale = 1 / stage.Screen.UnitsPerPixel, margin = MarginOf(look);
        return new(
            (int)MathF.Ceiling(look.Width * scale + 2 * margin), (int)MathF.Ceiling(look.Height * scale + 2 * margin));
    }
}
