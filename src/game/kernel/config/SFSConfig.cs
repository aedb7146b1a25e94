namespace Zorvanta.Game.Kernel;

public sealed class SFSConfig(GameSettings settings) : ISFSConfig
{
    public string ServerName() => settings.ServerName;

    public int ServerPort() => settings.ServerPort;

    public string ZoneName() => settings.Zone;

    public string HelpPages() => settings.HelpPages;
}
