namespace Zorvanta.Game.Kernel;

/// <summary>The game kind that is played, its server and its pages on the web.</summary>
public interface ISFSConfig
{
    string ServerName();
    int ServerPort();
    string ZoneName();
    string HelpPages();

    /// <summary>The address below which the house's pictures are.</summary>
    string AssetsBundleUrl();
}
