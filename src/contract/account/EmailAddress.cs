using System.Text.RegularExpressions;

namespace Zorvanta.Contract.Account;

/// <summary>What counts as an e-mail address; whether somebody reads the mail, only mail can tell.</summary>
public static partial class EmailAddress
{
    public const int LongestLength = 254;

    /// <summary>Of the addresses that stand for none, where a Facebook profile doesn't tell its own.</summary>
    public const string PlaceholderDomain = "facebook.invalid";

    const string Word = "[-a-z0-9!#$%&'*+/=?^_`{|}~]+";
    const string Quoted = """
        "([^"\r\\]|\\["\r\\])*"
        """;

    // Its last part is of letters.
    const string Domain = @"[a-z0-9][\w.-]*[a-z0-9]\.[a-z][a-z.]*[a-z]";

    public static bool IsValid(string address) => address.Length <= LongestLength && Pattern().IsMatch(address);

    [GeneratedRegex($@"^({Word}(\.{Word})*|{Quoted})@{Domain}\z", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex Pattern();
}
