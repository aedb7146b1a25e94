namespace Zorvanta.Contract.Account;

/// <summary>The rules for the names of accounts.</summary>
public static class PlayerName
{
    public const int ShortestLength = 3, LongestLength = 15;

    /// <summary>Before the digits that the server gives to a player who hasn't named himself.</summary>
    public const string GuestPrefix = "G_";

    public const int GuestDigits = 12;

    /// <summary>Whether a player may choose the name: ASCII letters, digits, "_" and "-", and no guest's name.</summary>
    public static bool IsValid(string name) =>
        name.Length is >= ShortestLength and <= LongestLength && !IsGuest(name)
        && name.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '_' or '-');

    /// <summary>Whether the server gave the name, to a player who hasn't named himself yet.</summary>
    public static bool IsGuest(string name) =>
        name.Length == GuestPrefix.Length + GuestDigits && name.StartsWith(GuestPrefix, StringComparison.Ordinal);
}
