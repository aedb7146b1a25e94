namespace Zorvanta.Game.Kernel;

/// <summary>The game kind that is played, its server and its pages on the web.</summary>
public interface ISFSConfig
{
    string ServerName();
    int ServerPort();

    /// <summary>
    /// Where this device stores what belongs to an account: the same name or number means somebody else at another server. In
    /// another form, players would lose their accounts.
    /// </summary>
    string StoreKey(string record);

    string ZoneName();
    string HelpPages();

    /// <summary>The address below which the house's pictures are.</summary>
    string AssetsBundleUrl();
}
