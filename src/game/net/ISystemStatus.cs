namespace Zorvanta.Game.Net;

/// <summary>How the program and its connection are.</summary>
public interface ISystemStatus
{
    bool IsOnBackground();

    /// <summary>The last measured way to the server and back.</summary>
    int NetworkLagMillis();
}
