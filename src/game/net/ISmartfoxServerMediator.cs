namespace Zorvanta.Game.Net;

/// <summary>All that the game asks of its server.</summary>
public interface ISmartfoxServerMediator
{
    /// <summary>Why the connection ended, one of <see cref="Contract.DisconnectionTypes"/>; none since the last log-in.</summary>
    string? DisconnectionReason { get; }

    bool IsConnected();

    /// <summary>Connects, unless that is so or under way; "ON_CONNECTION" or "ON_CONNECTION_FAIL" tells how it went.</summary>
    void Reconnect();

    void Disconnect(string reason);

    /// <summary>Logs in as a new guest.</summary>
    void SubmitGuestLogin();

    /// <summary>Asks for the server's time.</summary>
    void RequestServerDatetime();
}
