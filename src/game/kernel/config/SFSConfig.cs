using Zorvanta.Contract;

namespace Zorvanta.Game.Kernel;

public sealed class SFSConfig(GameSettings settings) : ISFSConfig
{
    readonly StorePackage package = settings.Zone switch
    {
        GameZone.Carambole => new(23, "1", "com.zorvanta.carambole", "Zorvanta Carambole"),
        GameZone.EightBall => new(30, "1", "com.zorvanta.eightball", "Zorvanta 8-Ball"),
        GameZone.NineBall => new(27, "30", "com.zorvanta.nineball", "Zorvanta 9-Ball"),
        _ => new(0, "0", "", ""),
    };

    public int AndroidBundleVersion => package.AndroidVersion;
    public string IosBundleVersion => package.IosVersion;
    public string AppIdenfifier => package.Identifier;
    public string ProductName => package.Title;

    public string ServerName() => settings.ServerName;

    public int ServerPort() => settings.ServerPort;

    public int HttpPort() => 8085;

    public int HttpsPort() => 8447;

    public string ZoneName() => settings.Zone;

    public string HelpPages() => settings.HelpPages;

    sealed record StorePackage(int AndroidVersion, string IosVersion, string Identifier, string Title);
}
