namespace Zorvanta.Game.Kernel;

/// <summary>The current game kind, its server and its web pages.</summary>
public interface ISFSConfig
{
    string ServerName();
    int ServerPort();

    /// <summary>
    /// Returns the key under which a record of an account is stored on this computer. It contains the server's address, because
    /// the same name or number is another player on another server. Don't change its form: players would lose their log-ins.
    /// </summary>
    string StoreKey(string record);

    string ZoneName();
    string HelpPages();

    /// <summary>The base address of the pictures that the operator has replaced.</summary>
    string AssetsBundleUrl();
}
