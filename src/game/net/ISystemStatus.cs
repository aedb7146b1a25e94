namespace Zorvanta.Game.Net;

/// <summary>The state of the program's window and connection.</summary>
public interface ISystemStatus
{
    bool IsOnBackground();

    /// <summary>The last measured round-trip time to the server.</summary>
    int NetworkLagMillis();
}
