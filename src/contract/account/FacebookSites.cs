namespace Zorvanta.Contract.Account;

/// <summary>Facebook's web addresses, for the same version of its interface.</summary>
public static class FacebookSites
{
    public const string Graph = $"https://graph.facebook.com/{Version}";

    public const string Dialogs = $"https://www.facebook.com/{Version}/dialog";

    const string Version = "v21.0";
}
