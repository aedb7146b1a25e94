using System.Globalization;
using System.Text;

namespace Zorvanta.Contract.Chat;

/// <summary>What somebody may say at once.</summary>
public static class ChatLine
{
    public const int MostLetters = 250;

    /// <summary>The text in one line, without what isn't written; empty when nothing is left.</summary>
    public static string Clean(string text)
    {
        var line = new StringBuilder(text.Length);
        foreach (char letter in text)
        {
            if (char.IsControl(letter) || letter is '\u2028' or '\u2029') line.Append(' ');
            else if (!IsUnseen(letter) || IsJoiner(letter) && line.Length > 0 && line[^1] != ' ' && !IsJoiner(line[^1]))
                line.Append(letter);
        }
        return line.ToString().Trim();
    }

    /// <summary>Some scripts join letters by it or keep them apart, and pictures their parts.</summary>
    static bool IsJoiner(char letter) => letter is '\u200c' or '\u200d';

    /// <summary>Letters without a width, those that turn the line round, and the blank ones of Hangul.</summary>
    static bool IsUnseen(char letter) =>
        char.GetUnicodeCategory(letter) == UnicodeCategory.Format || letter is '\u115f' or '\u1160' or '\u3164' or '\uffa0';
}
