namespace Zorvanta.Game.Net;

/// <summary>How the program and its connection are.</summary>
public interface ISystemStatus
{
    bool IsOnBackground();

    int NetworkLagMillis();
}
