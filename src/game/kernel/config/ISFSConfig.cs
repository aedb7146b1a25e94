namespace Zorvanta.Game.Kernel;

/// <summary>The game kind of this build, its server and its name in the stores.</summary>
public interface ISFSConfig
{
    int AndroidBundleVersion { get; }
    string IosBundleVersion { get; }
    string AppIdenfifier { get; }
    string ProductName { get; }
    string ServerName();
    int ServerPort();
    int HttpPort();
    int HttpsPort();
    string ZoneName();
    string HelpPages();
}
