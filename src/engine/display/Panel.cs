using SkiaSharp;

namespace Zorvanta.Engine.Display;

/// <summary>A group of objects with a depth order of its own, which can clip what it shows.</summary>
public sealed class Panel : Component
{
    internal readonly List<DisplayObject> Items = [];

    /// <summary>The visible part in the object's coordinates, with y upwards; null to show everything.</summary>
    public SKRect? Clip { get; set; }

    /// <summary>The corner radius of the visible part.</summary>
    public float ClipCorner { get; init; }

    // Depths rarely change, so the list is nearly sorted. An insertion sort is stable and then takes a single pass.
    internal void Sort()
    {
        for (int i = 1; i < Items.Count; i++)
        {
            var item = Items[i];
            int j = i - 1;
            for (; j >= 0 && Items[j].Depth > item.Depth; j--) Items[j + 1] = Items[j];
            Items[j + 1] = item;
        }
    }

    /// <summary>Records everything that affects what <see cref="Draw"/> shows.</summary>
    internal void Describe(Look look, uint layers)
    {
        look.Add(Clip.HasValue);
        if (Clip is { } clip)
        {
            look.Add(clip);
            look.Add(Object.Arranged);
        }
        foreach (var item in Items)
        {
            if (Shows(item, layers)) look.Add(item, item.Widget!);
            if (item.Panel != null && item.Panel != this) item.Panel.Describe(look, layers);
        }
    }

    /// <param name="ground">Knows which widgets are already on the canvas.</param>
    internal void Draw(SKCanvas canvas, in SKMatrix toScreen, uint layers, StillGround? ground = null)
    {
        int saved = canvas.Save();
        if (Clip is { } clip)
        {
            canvas.SetMatrix(toScreen.PreConcat(Object.Arranged));
            if (ClipCorner > 0) canvas.ClipRoundRect(new SKRoundRect(clip, ClipCorner), antialias: true);
            else canvas.ClipRect(clip);
        }
        foreach (var item in Items)
        {
            if (Shows(item, layers) && ground?.Leaves() != false)
            {
                var widget = item.Widget!;
                try
                {
                    canvas.SetMatrix(toScreen.PreConcat(item.Arranged).PreConcat(widget.FromTopLeft));
                    widget.Draw(canvas, item.ArrangedAlpha);
                }
                catch (Exception error)
                {
                    widget.Fail(error);
                    canvas.RestoreToCount(saved + 1);
                }
            }
            if (item.Panel != null && item.Panel != this) item.Panel.Draw(canvas, toScreen, layers, ground);
        }
        canvas.RestoreToCount(saved);
    }

    static bool Shows(DisplayObject item, uint layers) =>
        item.Widget is { HasFailed: false } && (layers & 1u << item.Layer) != 0 && item.ArrangedAlpha > 0.002f;

    internal void DrawBoxes(SKCanvas canvas, in SKMatrix toScreen, uint layers, SKPaint line)
    {
        foreach (var item in Items)
        {
            canvas.SetMatrix(toScreen.PreConcat(item.Arranged));
            if (item.Widget is { } widget && (layers & 1u << item.Layer) != 0) canvas.DrawRect(widget.Box, line);
            if (item.Panel != null && item.Panel != this) item.Panel.DrawBoxes(canvas, toScreen, layers, line);
        }
    }

    /// <summary>The topmost object with a widget at a point of the stage.</summary>
    internal DisplayObject? FindWidget(SKPoint point, Func<DisplayObject, bool> counts)
    {
        for (int i = Items.Count - 1; i >= 0; i--)
        {
            var item = Items[i];
            if (item.IsDestroyed || item.ArrangedAlpha < 0.01f) continue;
            if (item.Panel != null && item.Panel != this && item.Panel.FindWidget(point, counts) is { } inner) return inner;
            if (item.Widget is { } widget && counts(item) && widget.Box.Contains(item.FromStage(point))) return item;
        }
        return null;
    }

    /// <summary>The topmost enabled touch area at a point of the stage.</summary>
    internal TouchArea? Find(SKPoint point, uint layers)
    {
        if (Clip is { } clip && !clip.Contains(Object.FromStage(point))) return null;
        for (int i = Items.Count - 1; i >= 0; i--)
        {
            var item = Items[i];
            if (item.IsDestroyed) continue;
            if (item.Panel != null && item.Panel != this && item.Panel.Find(point, layers) is { } inner) return inner;
            if (item.TouchArea is { } area && (layers & 1u << item.Layer) != 0 && area.Contains(point)) return area;
        }
        return null;
    }
}
