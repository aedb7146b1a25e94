namespace Zorvanta.Contract.Account;

/// <summary>Encodes log-in values and stored records as printable text. This is no encryption: anybody can decode it.</summary>
public interface IEncripter
{
    string Encode(string message);

    /// <summary>Decodes a text.</summary>
    /// <exception cref="FormatException">The text was not encoded by <see cref="Encode"/>.</exception>
    string Decode(string message);
}
