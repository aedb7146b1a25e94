namespace Zorvanta.Game.Kernel;

/// <summary>How a match reaches its players.</summary>
public static class ConnexionTypes
{
    public const int ONLINE = 0;
    public const int OFFLINE = 1;
    public const int REPLAY = 2;
}
