using System.Text.RegularExpressions;

namespace Zorvanta.Contract.Account;

/// <summary>Checks the form of an e-mail address, not whether it exists.</summary>
public static partial class EmailAddress
{
    public const int LongestLength = 254;

    /// <summary>The domain of the made-up addresses for Facebook profiles that don't share their own.</summary>
    public const string PlaceholderDomain = "facebook.invalid";

    const string Word = "[-a-z0-9!#$%&'*+/=?^_`{|}~]+";
    const string Quoted = """
        "([^"\r\\]|\\["\r\\])*"
        """;

    // The last part consists of letters.
    const string Domain = @"[a-z0-9][\w.-]*[a-z0-9]\.[a-z][a-z.]*[a-z]";

    public static bool IsValid(string address) => address.Length <= LongestLength && Pattern().IsMatch(address);

    [GeneratedRegex($@"^({Word}(\.{Word})*|{Quoted})@{Domain}\z", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex Pattern();
}
