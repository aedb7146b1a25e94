using Zorvanta.Protocol;

namespace Zorvanta.Game.Net;

/// <summary>
/// All that the game asks of its server. What cannot leave is dropped: nothing goes out without a connection, and only
/// log-ins before the log-in. Each subsystem names its own requests, as extensions of this.
/// </summary>
public interface ISmartfoxServerMediator
{
    /// <summary>Why the connection ended, one of <see cref="Contract.DisconnectionTypes"/>; none since the last log-in.</summary>
    string? DisconnectionReason { get; }

    bool IsConnected();

    /// <summary>Whether requests reach the server: before the log-in and between two of them they are dropped.</summary>
    bool IsLoggedIn { get; }

    /// <summary>Whether nobody can listen on the way to the server. Passwords and tokens travel on no other.</summary>
    bool IsPrivate { get; }

    /// <summary>Whether the server has seated this player in a room.</summary>
    bool IamPlayingOnlineMatch();

    /// <summary>Whether he still sits in a room that this very connection has joined.</summary>
    bool IsSeatedAt(SfsRoom room);

    /// <summary>Another user of the room that the player sits in; none when there is no such user.</summary>
    SfsUser? FindPlayerOnRoom(string username);

    /// <summary>
    /// Starts a new connection, also in place of one that stands; <see cref="SmartfoxServerConnector"/> tells how it went.
    /// </summary>
    void Reconnect();

    /// <summary>Ends a connection that stands, and keeps the reason.</summary>
    void Disconnect(string reason);

    /// <summary>Ends the connection for good.</summary>
    void Destroy();

    void UpdateDisconnectReason(string reason);

    void ResetDisconnectReason();

    void SubmitLogin(LoginInfo loginInfo);

    /// <summary>Logs in as a new guest.</summary>
    void SubmitGuestLogin();

    /// <summary>
    /// A request to the whole zone; not sent if it needs an account and the player has none. The body is a message class, a
    /// key-value object or nothing.
    /// </summary>
    void Request(string command, object? body = null);

    /// <summary>A request to the room that the player sits in.</summary>
    void RequestInRoom(string command, object? body = null);

    /// <summary>A message to the other users of the room, who hear it by <see cref="SmartfoxServerConnector.ObjectReceived"/>.</summary>
    void SendToRoom(object body, bool sendToMySelf = false);

    /// <summary>A variable of the own user that the others at the table see.</summary>
    void UpdateSfsUserVariable(string variableName, string value);
}
