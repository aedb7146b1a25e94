using SkiaSharp;

namespace Zorvanta.Engine.Widgets;

/// <summary>The side from which a partly filled widget is filled.</summary>
public enum FillFrom
{
    Left,
    Right,
    Bottom,
    Top,

    /// <summary>Clockwise around the centre, beginning at the top.</summary>
    Around,
}

static class FillFromExtensions
{
    /// <summary>Saves the canvas and clips it to a share of the box. The caller must restore it.</summary>
    public static void Clip(this FillFrom from, SKCanvas canvas, SKRect box, float share)
    {
        canvas.Save();
        if (from == FillFrom.Around)
        {
            using var slice = new SKPathBuilder();
            float reach = box.Width + box.Height;
            slice.MoveTo(box.MidX, box.MidY);
            var circle = new SKRect(box.MidX - reach, box.MidY - reach, box.MidX + reach, box.MidY + reach);
            slice.ArcTo(circle, -90, 360 * share, false);
            slice.Close();
            using var path = slice.Detach();
            canvas.ClipPath(path, SKClipOperation.Intersect, true);
            return;
        }
        canvas.ClipRect(from switch
        {
            FillFrom.Left => new SKRect(box.Left, box.Top, box.Left + box.Width * share, box.Bottom),
            FillFrom.Right => new SKRect(box.Right - box.Width * share, box.Top, box.Right, box.Bottom),
            FillFrom.Bottom => new SKRect(box.Left, box.Bottom - box.Height * share, box.Right, box.Bottom),
            _ => new SKRect(box.Left, box.Top, box.Right, box.Top + box.Height * share),
        });
    }
}
