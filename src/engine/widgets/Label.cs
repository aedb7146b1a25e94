using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;

namespace Zorvanta.Engine.Widgets;

/// <summary>
/// Shows a text. Its size follows the text. With a <see cref="MaxWidth"/> it breaks lines, or shrinks the text if
/// <see cref="ShrinkToFit"/> is set.
/// </summary>
public sealed class Label : Widget
{
    readonly SKPaint paint = new() { IsAntialias = true };
    TextLayout? layout;
    string text = "";
    TextStyle style = new(24);
    float maxWidth;
    TextAlign align = TextAlign.Center;
    bool shrinkToFit;
    LabelGroup? group;

    public Label() { }

    public Label(string text, float size, TextWeight weight = TextWeight.Regular) =>
        (this.text, style) = (text, new TextStyle(size, weight));

    public string Text
    {
        get => text;
        set => Set(ref text, value ?? "");
    }

    public TextStyle Style
    {
        get => style;
        set => Set(ref style, value);
    }

    /// <summary>The width at which lines are broken; 0 for no limit.</summary>
    public float MaxWidth
    {
        get => maxWidth;
        set => Set(ref maxWidth, value);
    }

    public TextAlign Align
    {
        get => align;
        set => Set(ref align, value);
    }

    /// <summary>Whether a text that is too wide is drawn smaller instead of being broken.</summary>
    public bool ShrinkToFit
    {
        get => shrinkToFit;
        set => Set(ref shrinkToFit, value);
    }

    /// <summary>The labels that shrink together with this one.</summary>
    public LabelGroup? Group
    {
        get => group;
        set
        {
            group?.Remove(this);
            group = value;
            ForgetLayout();
            group?.Add(this);
        }
    }

    /// <summary>The colour of the outline around the letters; transparent for none.</summary>
    public SKColor Outline { get; set; } = SKColors.Transparent;
    public float OutlineWidth { get; set; } = 2;

    /// <summary>The colour of the shadow below the letters; transparent for none.</summary>
    public SKColor Shadow { get; set; } = SKColors.Transparent;

    public override float Width => maxWidth > 0 && !shrinkToFit ? maxWidth : Layout.Width;
    public override float Height => Layout.Height;

    /// <summary>The width of the longest line, independent of <see cref="MaxWidth"/>.</summary>
    public float TextWidth => Layout.Width;
    public int LineCount => Layout.LineCount;

    /// <summary>The scale at which the text fits into the width.</summary>
    internal float Fit => shrinkToFit && maxWidth > 0 ? Math.Min(1, maxWidth / TextLayout.Measure(text, style)) : 1;

    TextLayout Layout => layout ??= CreateLayout();

    /// <summary>Includes a margin, since letters can extend beyond their box.</summary>
    public override SKRect Reach => SKRect.Inflate(Box, style.Size + OutlineWidth, style.Size + OutlineWidth);

    public override void Draw(SKCanvas canvas, float alpha)
    {
        if (text.Length == 0) return;
        if (Outline.Alpha > 0 && alpha < 1)
        {
            // Drawn with one alpha for both, because otherwise the outline would show through the letters.
            var reach = new SKRect(0, 0, Width, Height);
            reach.Inflate(style.Size + OutlineWidth, style.Size + OutlineWidth);
            paint.Color = SKColors.Black.WithAlpha((byte)(255 * alpha));
            canvas.SaveLayer(reach, paint);
            Draw(canvas, 1);
            canvas.Restore();
            return;
        }
        if (Shadow.Alpha > 0)
        {
            paint.Color = Fade(Shadow, alpha);
            canvas.Save();
            canvas.Translate(0, Math.Max(1, style.Size * 0.05f));
            Layout.Draw(canvas, paint);
            canvas.Restore();
        }
        if (Outline.Alpha > 0)
        {
            paint.Color = Fade(Outline, alpha);
            paint.Style = SKPaintStyle.Stroke;
            paint.StrokeWidth = OutlineWidth * 2;
            paint.StrokeJoin = SKStrokeJoin.Round;
            Layout.Draw(canvas, paint);
            paint.Style = SKPaintStyle.Fill;
        }
        paint.Color = Fade(Color, alpha);
        Layout.Draw(canvas, paint);
    }

    protected internal override void Describe(Look look)
    {
        if (text.Length == 0) return;
        // Every change of text, style or width creates a new layout.
        look.Add(Layout);
        look.Add(Outline);
        look.Add(OutlineWidth);
        look.Add(Shadow);
    }

    internal void ForgetLayout()
    {
        layout?.Dispose();
        layout = null;
    }

    protected override void OnDestroyed()
    {
        ForgetLayout();
        group?.Remove(this);
    }

    TextLayout CreateLayout()
    {
        if (!shrinkToFit || maxWidth <= 0) return new TextLayout(text, style, maxWidth, align);
        var whole = new TextLayout(text, style, 0, align);
        float fit = group?.Fit ?? maxWidth / whole.Width;
        if (fit >= 1) return whole;
        whole.Dispose();
        return new TextLayout(text, style with { Size = style.Size * fit }, 0, align);
    }

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        ForgetLayout();
        group?.Measure();
    }
}
