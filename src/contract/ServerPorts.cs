namespace Zorvanta.Contract;

/// <summary>The ports of a server whose operator chooses no others.</summary>
public static class ServerPorts
{
    public const ushort Games = 9933, Pictures = 8085;
}
