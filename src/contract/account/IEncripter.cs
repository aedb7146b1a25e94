namespace Zorvanta.Contract.Account;

/// <summary>
/// The form that log-in values and stored records take: printable, and the same on both ends. No secret is safe in it.
/// </summary>
public interface IEncripter
{
    string Encode(string message);

    /// <summary>The text behind an encoded one; a <see cref="FormatException"/> for any other text.</summary>
    string Decode(string message);
}
