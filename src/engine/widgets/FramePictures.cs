using System.Diagnostics;
using SkiaSharp;
using Zorvanta.Engine.Resources;

namespace Zorvanta.Engine.Widgets;

/// <summary>
/// Renders frames once and draws them as pictures: copying is much faster than drawing shadow, gradient and border, and the
/// graphics card draws all copies from one page together. The uniform part of an edge is rendered once and stretched, so that
/// frames of different sizes share a picture.
/// </summary>
sealed class FramePictures(Stage stage)
{
    readonly SKPaint paint = new();
    readonly Dictionary<(FrameLook Look, float Scale), PaintedPicture> pictures = [];
    readonly List<(float From, float To, float Start, float End)> columns = [], rows = [];
    ScreenSize paintedFor;

    /// <summary>Draws a frame whose top left corner is at the canvas's origin.</summary>
    /// <param name="isStill">
    /// Whether the frame stands still. Then its picture is rendered for the scale at which it is shown. A growing frame is
    /// stretched instead.
    /// </param>
    /// <param name="canWait">Whether to skip the frame if its picture isn't rendered yet and the time for that is up.</param>
    /// <returns>Whether it was drawn.</returns>
    public bool Draw(SKCanvas canvas, in FrameLook look, float alpha, bool isStill = false, bool canWait = false)
    {
        if (look.Width <= 0 || look.Height <= 0) return true;
        var at = canvas.TotalMatrix;
        float usual = 1 / stage.Screen.UnitsPerPixel;
        isStill |= MathF.Abs(at.ScaleX - usual) < 0.0001f;
        // Without rotation it is aligned with the pixels, and as sharp as it was rendered.
        bool isExact = isStill && at is { SkewX: 0, SkewY: 0, ScaleX: > 0 }
            && MathF.Abs(at.ScaleX - at.ScaleY) < 0.0001f;
        float scale = isExact ? at.ScaleX : usual;
        if (paintedFor != stage.Screen) pictures.Clear();
        paintedFor = stage.Screen;
        float margin = MathF.Ceiling(look.Margin * scale) + 1, corner = MathF.Ceiling(look.Corner * scale) + 1;
        float width = Cut(columns, look.Width * scale, margin, corner);
        float height = Cut(rows, look.Height * scale, margin, look.HasGradient ? float.PositiveInfinity : corner);
        var key = (look with { Width = width / scale, Height = height / scale }, scale);
        if (!pictures.TryGetValue(key, out var picture) || picture.IsLost)
        {
            if (canWait && stage.PaintingTime.IsUp)
            {
                stage.PaintingTime.Postpone();
                return false;
            }
            long began = Stopwatch.GetTimestamp();
            pictures[key] = picture = Paint(key.Item1, scale, width + 2 * margin, height + 2 * margin, margin);
            stage.PaintingTime.Spend(began);
        }

        var shift = isExact ? new SKPoint(MathF.Round(at.TransX) - at.TransX, MathF.Round(at.TransY) - at.TransY) : default;
        var sampling = new SKSamplingOptions(isExact ? SKFilterMode.Nearest : SKFilterMode.Linear);
        paint.Color = SKColors.Black.WithAlpha((byte)(255 * alpha));
        foreach (var column in columns)
        {
            foreach (var row in rows)
            {
                var part = new SKRect(column.From, row.From, column.To, row.To);
                part.Offset(picture.Place.Location);
                var place = new SKRect(column.Start, row.Start, column.End, row.End);
                place.Offset(shift);
                canvas.DrawImage(picture.Image, part,
                    new(place.Left / scale, place.Top / scale, place.Right / scale, place.Bottom / scale), sampling, paint);
            }
        }
        return true;
    }

    /// <summary>Divides one side into parts, each with its range in the rendered picture and on the screen, in pixels.</summary>
    /// <returns>The length of the rendered box.</returns>
    static float Cut(List<(float From, float To, float Start, float End)> parts, float length, float margin, float corner)
    {
        parts.Clear();
        length = Math.Max(1, MathF.Round(length));
        if (length <= 2 * corner + 1)
        {
            parts.Add((0, length + 2 * margin, -margin, length + margin));
            return length;
        }
        float edge = margin + corner;
        parts.Add((0, edge, -margin, corner));
        parts.Add((edge, edge + 1, corner, length - corner));
        parts.Add((edge + 1, 2 * edge + 1, length - corner, length + margin));
        return 2 * corner + 1;
    }

    PaintedPicture Paint(in FrameLook look, float scale, float width, float height, float margin)
    {
        var size = new SKSizeI((int)width, (int)height);
        var image = PaintedPicture.ImageFor(size);
        using var surface = SKSurface.Create(new SKImageInfo(image.Width, image.Height));
        surface.Canvas.Translate(margin, margin);
        surface.Canvas.Scale(scale);
        look.Paint(surface.Canvas);
        var picture = new PaintedPicture(surface.Snapshot(), size);
        stage.Atlases.Pages.Add(picture);
        return picture;
    }
}
