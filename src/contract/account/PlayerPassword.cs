namespace Zorvanta.Contract.Account;

/// <summary>The rules for the passwords of accounts.</summary>
public static class PlayerPassword
{
    public const int ShortestLength = 6, LongestLength = 20;

    public static bool IsValid(string password) => password.Length is >= ShortestLength and <= LongestLength;
}
