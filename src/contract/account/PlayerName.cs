namespace Zorvanta.Contract.Account;

/// <summary>The rules for the names of accounts.</summary>
public static class PlayerName
{
    public const int ShortestLength = 3, LongestLength = 15;

    /// <summary>Before the digits that the server gives to a player who hasn't named himself.</summary>
    public const string GuestPrefix = "G_";

    public const int GuestDigits = 12;

    /// <summary>So many of them, the last ones, are enough to tell guests apart.</summary>
    public const int ShownGuestDigits = 4;

    /// <summary>Before the number of somebody without an account.</summary>
    public const string VisitorPrefix = "Guest#";

    /// <summary>Whether a player may choose the name: ASCII letters, digits, "_" and "-", and no guest's name.</summary>
    public static bool IsValid(string name) =>
        name.Length is >= ShortestLength and <= LongestLength && !IsGuest(name)
        && name.All(IsLetter);

    public static bool IsLetter(char letter) => char.IsAsciiLetterOrDigit(letter) || letter is '_' or '-';

    /// <summary>
    /// Whether the server gave the name, to a player who hasn't named himself yet. Capitals make no other name of it.
    /// </summary>
    public static bool IsGuest(string name) =>
        name.Length == GuestPrefix.Length + GuestDigits && name.StartsWith(GuestPrefix, StringComparison.OrdinalIgnoreCase);

    /// <summary>Whether this is somebody without an account, whom the server forgets with his connection.</summary>
    public static bool IsVisitor(string name) => name.StartsWith(VisitorPrefix, StringComparison.Ordinal);
}
