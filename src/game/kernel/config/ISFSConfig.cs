namespace Zorvanta.Game.Kernel;

/// <summary>The game kind that is played, its server and its pages on the web.</summary>
public interface ISFSConfig
{
    string ServerName();
    int ServerPort();
    string ZoneName();
    string HelpPages();
}
