using System.Text;

namespace Zorvanta.Engine.Text;

/// <summary>
/// Finds the parts of a line that are read from right to left, such as Hebrew and Arabic. Spaces and punctuation follow the
/// letters around them, or the direction of the line if these differ.
/// </summary>
readonly struct ReadingDirection
{
    const char FirstLeftward = '\u0590';

    /// <summary>One value for each character; null for a line that is read from left to right throughout.</summary>
    readonly bool[]? isLeftward;

    public ReadingDirection(string line)
    {
        if (!line.AsSpan().ContainsAnyInRange(FirstLeftward, char.MaxValue)) return;
        bool?[] own = new bool?[line.Length];
        int at = 0;
        foreach (var letter in line.EnumerateRunes())
        {
            own.AsSpan(at, letter.Utf16SequenceLength).Fill(DirectionOf(letter));
            at += letter.Utf16SequenceLength;
        }
        if (!own.Contains(true)) return;

        bool ofLine = own.First(direction => direction != null)!.Value, before = ofLine;
        isLeftward = new bool[line.Length];
        for (int start = 0, end; start < line.Length; start = end)
        {
            end = start;
            while (end < line.Length && own[end] == null) end++;
            bool after = end < line.Length ? own[end]!.Value : ofLine;
            isLeftward.AsSpan(start, end - start).Fill(before == after ? before : ofLine);
            if (end < line.Length) isLeftward[end++] = before = after;
        }
    }

    public bool IsLeftwardAt(int character) => isLeftward?[character] == true;

    static bool? DirectionOf(Rune letter)
    {
        if (Rune.IsDigit(letter)) return false;
        if (!Rune.IsLetter(letter)) return null;
        return letter.Value is >= FirstLeftward and < 0x0900 or >= 0xFB1D and < 0xFE00 or >= 0xFE70 and < 0xFF00
            or >= 0x10800 and < 0x11000 or >= 0x1E800 and < 0x1F000;
    }
}
