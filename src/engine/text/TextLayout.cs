using System.Globalization;
using SkiaSharp;

namespace Zorvanta.Engine.Text;

/// <summary>A text divided into lines, ready to be drawn.</summary>
public sealed class TextLayout : IDisposable
{
    readonly List<SKTextBlob> pieces = [];
    readonly List<Line> lines = [];

    /// <param name="maxWidth">The width at which lines are broken; 0 to break only at line feeds.</param>
    public TextLayout(string text, TextStyle style, float maxWidth = 0, TextAlign align = TextAlign.Left)
    {
        Style = style;
        var broken = Break(text, style, maxWidth);
        if (align == TextAlign.Center && broken.Count > 1 && maxWidth > 0) broken = Balance(broken, text, style, maxWidth);

        var shaped = broken
            .Select(line => (line.Start, line.Text.Length, Runs: Shaper.Arrange(Shaper.Shape(line.Text, style)))).ToList();
        Width = shaped.Max(line => line.Runs.Sum(run => run.Width));
        Height = broken.Count * style.LineHeight;

        // Centres the capital letters vertically in the line.
        float baseline = style.LineHeight / 2 + style.Size * 0.36f;
        float room = maxWidth > 0 ? maxWidth : Width;
        foreach (var (start, length, runs) in shaped)
        {
            float free = room - runs.Sum(run => run.Width);
            float x = align switch { TextAlign.Center => free / 2, TextAlign.Right => free, _ => 0 };
            lines.Add(new Line(start, length, x, runs));
            foreach (var run in runs)
            {
                Set(run, x, baseline, style);
                x += run.Width;
            }
            baseline += style.LineHeight;
        }
    }

    public TextStyle Style { get; }

    /// <summary>The width of the longest line.</summary>
    public float Width { get; }
    public float Height { get; }
    public int LineCount => lines.Count;

    /// <summary>The width of a text in a single line.</summary>
    public static float Measure(string text, TextStyle style) => Shaper.Shape(text, style).Sum(run => run.Width);

    /// <summary>The position where a character begins: the top of its line, relative to the text's top left corner.</summary>
    public SKPoint PlaceOf(int character)
    {
        int index = lines.Count - 1;
        while (lines[index].Start > character) index--;
        var line = lines[index];
        return new SKPoint(line.PlaceOf(character - line.Start), index * Style.LineHeight);
    }

    /// <summary>The character whose beginning is nearest to a point, or the end of its line.</summary>
    public int CharacterAt(SKPoint point)
    {
        var line = lines[Math.Clamp((int)MathF.Floor(point.Y / Style.LineHeight), 0, lines.Count - 1)];
        int nearest = 0;
        for (int i = 1; i <= line.Length; i++)
            if (MathF.Abs(line.PlaceOf(i) - point.X) < MathF.Abs(line.PlaceOf(nearest) - point.X)) nearest = i;
        return line.Start + nearest;
    }

    /// <summary>Draws the text from its top left corner.</summary>
    public void Draw(SKCanvas canvas, SKPaint paint)
    {
        foreach (var piece in pieces) canvas.DrawText(piece, 0, 0, paint);
    }

    public void Dispose()
    {
        foreach (var piece in pieces) piece.Dispose();
        pieces.Clear();
    }

    void Set(Shaper.Run run, float x, float baseline, TextStyle style)
    {
        using var font = new SKFont(run.Typeface, style.Size)
        {
            Subpixel = true,
            Hinting = SKFontHinting.None,
            Edging = SKFontEdging.Antialias,
        };
        using var builder = new SKTextBlobBuilder();
        var buffer = builder.AllocatePositionedRun(font, run.Glyphs.Length);
        foreach (var (i, glyph) in run.Glyphs.Index())
        {
            buffer.Glyphs[i] = glyph.Id;
            buffer.Positions[i] = new SKPoint(x + glyph.At.X, baseline + glyph.At.Y);
        }
        if (builder.Build() is { } blob) pieces.Add(blob);
    }

    static List<(int Start, string Text)> Break(string text, TextStyle style, float maxWidth)
    {
        var lines = new List<(int, string)>();
        int at = 0;
        foreach (string paragraph in text.Split('\n'))
        {
            Break(paragraph.TrimEnd('\r'), at, style, maxWidth, lines);
            at += paragraph.Length + 1;
        }
        return lines;
    }

    // Centred lines get similar lengths, so that no single word is left in the last one.
    static List<(int Start, string Text)> Balance(
        List<(int Start, string Text)> lines, string text, TextStyle style, float maxWidth)
    {
        float longestWord = text.Split(' ', '\n').Max(word => Measure(word, style));
        for (float narrow = Math.Max(maxWidth / 2, longestWord), wide = maxWidth; wide - narrow > style.Size / 2;)
        {
            float middle = (narrow + wide) / 2;
            var closer = Break(text, style, middle);
            if (closer.Count > lines.Count) narrow = middle;
            else (lines, wide) = (closer, middle);
        }
        return lines;
    }

    static void Break(string paragraph, int offset, TextStyle style, float maxWidth, List<(int, string)> lines)
    {
        int start = 0;
        while (maxWidth > 0 && start < paragraph.Length)
        {
            int end = FittingEnd(paragraph, start, style, maxWidth);
            if (end >= paragraph.Length) break;
            lines.Add((offset + start, paragraph[start..end].TrimEnd(' ')));
            start = end;
            while (start < paragraph.Length && paragraph[start] == ' ') start++;
            if (start == paragraph.Length) return;
        }
        lines.Add((offset + start, paragraph[start..]));
    }

    // Breaks at the last space before the text gets too wide, or at the last character that fits if a word is too long.
    static int FittingEnd(string text, int start, TextStyle style, float maxWidth)
    {
        string rest = text[start..];
        float x = 0;
        int cut = rest.Length;
        foreach (var run in Shaper.Shape(rest, style))
        {
            foreach (var (character, _, end) in run.Read())
            {
                if (x + (run.IsLeftward ? run.Width - end : end) > maxWidth + 0.01f && rest[character] != ' ')
                {
                    cut = Math.Min(cut, character);
                    break;
                }
            }
            if (cut < rest.Length) break;
            x += run.Width;
        }
        if (cut == rest.Length) return text.Length;
        int blank = rest.LastIndexOf(' ', Math.Min(cut, rest.Length - 1));
        return start + (blank > 0 ? blank : Math.Max(StringInfo.GetNextTextElementLength(rest), cut));
    }

    readonly record struct Line(int Start, int Length, float X, List<Shaper.Run> Runs)
    {
        /// <summary>
        /// The x position where a character of the line begins. The index after the last character gives the line's end.
        /// </summary>
        public float PlaceOf(int character)
        {
            float x = X, place = X;
            int nearest = int.MaxValue, last = -1;
            foreach (var run in Runs)
            {
                foreach (var (other, begin, end) in run.Read())
                {
                    if (other >= character && other < nearest) (nearest, place) = (other, x + begin);
                    else if (nearest == int.MaxValue && other >= last) (last, place) = (other, x + end);
                }
                x += run.Width;
            }
            return place;
        }
    }
}
