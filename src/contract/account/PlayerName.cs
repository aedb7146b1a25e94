namespace Zorvanta.Contract.Account;

/// <summary>The rules for the names of accounts.</summary>
public static class PlayerName
{
    public const int ShortestLength = 3, LongestLength = 15;

    /// <summary>Begins the names that the server gives to players who haven't chosen one. Digits follow.</summary>
    public const string GuestPrefix = "G_";

    public const int GuestDigits = 12;

    /// <summary>How many of the digits are shown. The last four are enough to tell guests apart.</summary>
    public const int ShownGuestDigits = 4;

    /// <summary>Begins the name of a player without an account. A number follows.</summary>
    public const string VisitorPrefix = "Guest#";

    /// <summary>Whether a player may choose the name: ASCII letters, digits, "_" and "-", and no guest's name.</summary>
    public static bool IsValid(string name) =>
        name.Length is >= ShortestLength and <= LongestLength && !IsGuest(name)
        && name.All(IsLetter);

    public static bool IsLetter(char letter) => char.IsAsciiLetterOrDigit(letter) || letter is '_' or '-';

    /// <summary>Whether the server gave this name to a player who hasn't chosen one yet. Case doesn't matter.</summary>
    public static bool IsGuest(string name) =>
        name.Length == GuestPrefix.Length + GuestDigits && name.StartsWith(GuestPrefix, StringComparison.OrdinalIgnoreCase);

    /// <summary>Whether this is a player without an account, whose data ends with the connection.</summary>
    public static bool IsVisitor(string name) => name.StartsWith(VisitorPrefix, StringComparison.Ordinal);
}
