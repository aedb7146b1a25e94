namespace Zorvanta.Contract.Chat;

/// <summary>What somebody may say at once.</summary>
public static class ChatLine
{
    public const int MostLetters = 250;

    /// <summary>The text in one line, without what isn't written; empty when nothing is left.</summary>
    public static string Clean(string text)
    {
        string line = string.Concat(
            text.Select(letter => char.IsControl(letter) || letter is '\u2028' or '\u2029' ? ' ' : letter));
        return line.Trim();
    }
}
