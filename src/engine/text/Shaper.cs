using System.Collections.Concurrent;
using System.Globalization;
using System.Text;
using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;
using Buffer = HarfBuzzSharp.Buffer;

namespace Zorvanta.Engine.Text;

/// <summary>Turns text into placed glyphs by the rules of its script and typeface: kerning, ligatures, joined marks.</summary>
static class Shaper
{
    const int Precision = 64;

    static readonly ConcurrentDictionary<SKTypeface, Face> Faces = new();
    static readonly ConcurrentDictionary<SKTypeface, SKFont> Fonts = new();
    static readonly ConcurrentDictionary<int, SKTypeface?> Substitutes = new();
    static readonly Feature EvenDigits = new(new Tag('t', 'n', 'u', 'm'), 1, 0, uint.MaxValue);

    /// <summary>The runs of one line; text that the typeface can't write is written in one of the system's that can.</summary>
    public static List<Run> Shape(string text, TextStyle style)
    {
        var runs = new List<Run>();
        var main = Typefaces.Get(style.Weight);
        for (int start = 0; start < text.Length;)
        {
            var typeface = TypefaceFor(text, start, main);
            int end = start;
            // A letter stays together with its marks, and an emoji with all that it is made of.
            do end += StringInfo.GetNextTextElementLength(text, end);
            while (end < text.Length && TypefaceFor(text, end, main) == typeface);
            runs.Add(Shape(text, start, end, typeface, style));
            start = end;
        }
        return runs;
    }

    static SKTypeface TypefaceFor(string text, int index, SKTypeface main)
    {
        if (!Rune.TryGetRuneAt(text, index, out var letter) || Rune.IsWhiteSpace(letter) || CanWrite(main, letter.Value))
            return main;
        return Substitutes.GetOrAdd(letter.Value, static missing =>
            Substitutes.Values.FirstOrDefault(known => known != null && CanWrite(known, missing))
            ?? SKFontManager.Default.MatchCharacter(missing)) ?? main;
    }

    static bool CanWrite(SKTypeface typeface, int character) =>
        Fonts.GetOrAdd(typeface, static unused => new SKFont(unused)).ContainsGlyph(character);

    static Run Shape(string text, int start, int end, SKTypeface typeface, TextStyle style)
    {
        using var buffer = new Buffer();
        buffer.AddUtf16(text.AsSpan(start, end - start));
        buffer.GuessSegmentProperties();
        using var font = new Font(Faces.GetOrAdd(typeface, Open));
        int scale = (int)(style.Size * Precision);
        font.SetScale(scale, scale);
        font.SetFunctionsOpenType();
        font.Shape(buffer, style.EvenDigits ? [EvenDigits] : []);

        var (infos, positions) = (buffer.GlyphInfos, buffer.GlyphPositions);
        var glyphs = new Glyph[infos.Length];
        float x = 0;
        for (int i = 0; i < glyphs.Length; i++)
        {
            var at = new SKPoint(x + positions[i].XOffset / (float)Precision, -positions[i].YOffset / (float)Precision);
            glyphs[i] = new Glyph((ushort)infos[i].Codepoint, at, start + (int)infos[i].Cluster);
            x += positions[i].XAdvance / (float)Precision;
        }
        return new Run(typeface, glyphs, x);
    }

    static Face Open(SKTypeface typeface)
    {
        using var blob = typeface.OpenStream(out int index).ToHarfBuzzBlob();
        return new Face(blob, index) { UnitsPerEm = typeface.UnitsPerEm };
    }

    public readonly record struct Glyph(ushort Id, SKPoint At, int Character);

    public readonly record struct Run(SKTypeface Typeface, Glyph[] Glyphs, float Width);
}
