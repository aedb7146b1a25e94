namespace Zorvanta.Contract;

/// <summary>The ports that a server uses by default.</summary>
public static class ServerPorts
{
    public const ushort Games = 9933, Pictures = 8085;
}
