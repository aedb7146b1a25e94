using System.Globalization;
using System.Text;

namespace Zorvanta.Contract.Chat;

/// <summary>The rules for a chat message.</summary>
public static class ChatLine
{
    public const int MostLetters = 250;

    /// <summary>Returns the text as one line without invisible characters. The result is empty if nothing else is left.</summary>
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

    /// <summary>Zero-width joiners and non-joiners, which some scripts and combined emoji need.</summary>
    static bool IsJoiner(char letter) => letter is '\u200c' or '\u200d';

    /// <summary>Characters without a width, those that change the writing direction, and the blank letters of Hangul.</summary>
    static bool IsUnseen(char letter) =>
        char.GetUnicodeCategory(letter) == UnicodeCategory.Format || letter is '\u115f' or '\u1160' or '\u3164' or '\uffa0';
}
