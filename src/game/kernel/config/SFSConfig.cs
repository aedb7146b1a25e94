/*
 * Passes on the game settings, and derives the storage key and the pictures' address from them.
 */
using Zorvanta.Contract;

namespace Zorvanta.Game.Kernel;

public sealed class SFSConfig(GameSettings settings) : ISFSConfig
{
    public string ServerName() => settings.ServerName;

    public int ServerPort() => settings.ServerPort;

    public string StoreKey(string record) => $"{record} {settings.ServerName}:{settings.ServerPort}";

    public string ZoneName() => settings.Zone;

    public string HelpPages() => settings.HelpPages;

    /// <summary>
    /// The fallback takes the game server's host but the pictures' own port, not the configured
    /// ServerPort.
    /// </summary>
    public string AssetsBundleUrl() => settings.AssetsBundleUrl.Length > 0
        ? settings.AssetsBundleUrl : new UriBuilder(Uri.UriSchemeHttp, settings.ServerName, ServerPorts.Pictures).Uri.AbsoluteUri;
}
