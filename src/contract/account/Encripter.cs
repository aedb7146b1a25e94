using System.Text;

namespace Zorvanta.Contract.Account;

public sealed class Encripter : IEncripter
{
    // This is not a key. It surrounds the text in all stored records, and decoding only needs its length.
    const string Mark = "{Qm7xTzLp4}";
    const int Rounds = 3;

    public string Encode(string message)
    {
        string text = Mark + message + Mark;
        for (int i = 0; i < Rounds; i++) text = Convert.ToBase64String(Encoding.UTF8.GetBytes(text));
        return text;
    }

    public string Decode(string message)
    {
        string text = message;
        for (int i = 0; i < Rounds; i++) text = Encoding.UTF8.GetString(Convert.FromBase64String(text));
        if (text.Length < 2 * Mark.Length) throw new FormatException("The text is too short to be an encoded one.");
        return text[Mark.Length..^Mark.Length];
    }
}
