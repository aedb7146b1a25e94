using System.Collections.Concurrent;
using System.Globalization;
using System.Text;
using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;
using Buffer = HarfBuzzSharp.Buffer;

namespace Zorvanta.Engine.Text;

/// <summary>
/// Converts text to positioned glyphs by the rules of its script and typeface, such as kerning, ligatures and combining marks.
/// </summary>
static class Shaper
{
    const int Precision = 64;

    static readonly ConcurrentDictionary<SKTypeface, Face> Faces = new();
    static readonly ConcurrentDictionary<SKTypeface, SKFont> Fonts = new();
    static readonly ConcurrentDictionary<int, SKTypeface?> Substitutes = new();
    static readonly Lazy<SKTypeface[]> Installed = new(() =>
        [.. SKFontManager.Default.FontFamilies.Select(name => SKFontManager.Default.MatchFamily(name)).OfType<SKTypeface>()]);

    static readonly Feature EvenDigits = new(new Tag('t', 'n', 'u', 'm'), 1, 0, uint.MaxValue);

    /// <summary>
    /// Returns the runs of one line in reading order. Characters that the game's typeface lacks use one of the system's
    /// typefaces.
    /// </summary>
    public static List<Run> Shape(string text, TextStyle style)
    {
        var runs = new List<Run>();
        var main = Typefaces.Get(style.Weight);
        var direction = new ReadingDirection(text);
        for (int start = 0; start < text.Length;)
        {
            var typeface = TypefaceFor(text, start, main);
            int end = start;
            // A letter and its combining marks stay together, and so do the parts of an emoji.
            do
            {
                end += StringInfo.GetNextTextElementLength(text, end);
            }
            while (end < text.Length && TypefaceFor(text, end, main) == typeface
                && direction.IsLeftwardAt(end) == direction.IsLeftwardAt(start));
            runs.Add(Shape(text, start, end, typeface, style, direction.IsLeftwardAt(start)));
            start = end;
        }
        return runs;
    }

    /// <summary>
    /// Sorts the runs of a line from left to right. The first run decides the direction of the line. Parts in the other direction
    /// keep their own order.
    /// </summary>
    public static List<Run> Arrange(List<Run> runs)
    {
        if (!runs.Exists(run => run.IsLeftward)) return runs;
        bool isLeftward = runs[0].IsLeftward;
        var arranged = new List<Run>();
        for (int start = 0, end; start < runs.Count; start = end)
        {
            end = start + 1;
            while (end < runs.Count && runs[end].IsLeftward == runs[start].IsLeftward) end++;
            var part = runs[start..end];
            if (runs[start].IsLeftward) part.Reverse();
            arranged.InsertRange(isLeftward ? 0 : arranged.Count, part);
        }
        return arranged;
    }

    static SKTypeface TypefaceFor(string text, int index, SKTypeface main)
    {
        if (!Rune.TryGetRuneAt(text, index, out var letter) || Rune.IsWhiteSpace(letter) || CanWrite(main, letter.Value))
            return main;
        return Substitutes.GetOrAdd(letter.Value, static missing =>
            Substitutes.Values.FirstOrDefault(known => known != null && CanWrite(known, missing))
            ?? SKFontManager.Default.MatchCharacter(missing)
            // Some systems can't search their fonts for a character.
            ?? Installed.Value.FirstOrDefault(other => CanWrite(other, missing))) ?? main;
    }

    static bool CanWrite(SKTypeface typeface, int character) =>
        Fonts.GetOrAdd(typeface, static unused => new SKFont(unused)).ContainsGlyph(character);

    static Run Shape(string text, int start, int end, SKTypeface typeface, TextStyle style, bool isLeftward)
    {
        using var buffer = new Buffer();
        buffer.AddUtf16(text.AsSpan(start, end - start));
        buffer.GuessSegmentProperties();
        buffer.Direction = isLeftward ? Direction.RightToLeft : Direction.LeftToRight;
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
        return new Run(typeface, glyphs, x, isLeftward);
    }

    static Face Open(SKTypeface typeface)
    {
        using var blob = typeface.OpenStream(out int index).ToHarfBuzzBlob();
        return new Face(blob, index) { UnitsPerEm = typeface.UnitsPerEm };
    }

    public readonly record struct Glyph(ushort Id, SKPoint At, int Character);

    /// <param name="Glyphs">From left to right.</param>
    /// <param name="IsLeftward">Whether the run is read from right to left.</param>
    public readonly record struct Run(SKTypeface Typeface, Glyph[] Glyphs, float Width, bool IsLeftward)
    {
        /// <summary>The characters that have a glyph, in reading order, with the positions where each begins and ends.</summary>
        public IEnumerable<(int Character, float Begin, float End)> Read()
        {
            for (int i = 0; i < Glyphs.Length; i++)
            {
                int at = IsLeftward ? Glyphs.Length - 1 - i : i;
                float left = Glyphs[at].At.X, right = at + 1 < Glyphs.Length ? Glyphs[at + 1].At.X : Width;
                yield return (Glyphs[at].Character, IsLeftward ? right : left, IsLeftward ? left : right);
            }
        }
    }
}
