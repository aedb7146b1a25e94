/*
 * Strips colour tags from a text and records each as a change at an index of the stripped text:
 * "[FFCC00]gold[-] plain" gives "gold plain", with a colour from 0 and null from 4.
 */
using System.Globalization;
using System.Text;
using SkiaSharp;

namespace Zorvanta.Engine.Text;

/// <summary>Colours within a text: <c>[FFCC00]gold[-] plain</c>.</summary>
public static class ColorMarkup
{
    public static (string Text, List<TextColor> Colors) Parse(string marked)
    {
        var (text, colors) = (new StringBuilder(), new List<TextColor>());
        for (int i = 0; i < marked.Length; i++)
        {
            if (marked[i] == '[' && marked.AsSpan(i).StartsWith("[-]"))
            {
                colors.Add(new TextColor(text.Length, null));
                i += 2;
            }
            else if (marked[i] == '[' && i + 7 < marked.Length && marked[i + 7] == ']' && uint.TryParse(
                marked.AsSpan(i + 1, 6), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out uint rgb))
            {
                colors.Add(new TextColor(text.Length, new SKColor(0xFF000000 | rgb)));
                // Seven here and one from the loop skip the tag's eight characters.
                i += 7;
            }
            else
            {
                // Anything else, even a short tag such as "[FFCC0]", stays in the text.
                text.Append(marked[i]);
            }
        }
        return (text.ToString(), colors);
    }
}
