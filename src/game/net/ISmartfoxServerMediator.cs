using Zorvanta.Protocol;

namespace Zorvanta.Game.Net;

/// <summary>
/// Sends the game's requests to the server. Without a connection all requests are dropped, and before the log-in all but log-ins.
/// Each subsystem defines its own requests as extensions of this interface.
/// </summary>
public interface ISmartfoxServerMediator
{
    /// <summary>
    /// Why the connection ended, one of <see cref="Contract.DisconnectionTypes"/>. Null if it hasn't since the last log-in.
    /// </summary>
    string? DisconnectionReason { get; }

    bool IsConnected();

    /// <summary>Whether requests reach the server. Before the log-in and between two log-ins they are dropped.</summary>
    bool IsLoggedIn { get; }

    /// <summary>Whether the connection is encrypted or local. Passwords and tokens are sent over no other.</summary>
    bool IsPrivate { get; }

    /// <summary>Whether the server has seated this player in a room.</summary>
    bool IamPlayingOnlineMatch();

    /// <summary>Whether the player is still in this room. A room joined over an earlier connection doesn't count.</summary>
    bool IsSeatedAt(SfsRoom room);

    /// <summary>Returns another user in the player's room, or null if there is no such user.</summary>
    SfsUser? FindPlayerOnRoom(string username);

    /// <summary>
    /// Opens a new connection, and closes an existing one. <see cref="SmartfoxServerConnector"/> reports the result.
    /// </summary>
    void Reconnect();

    /// <summary>Ends the connection, if there is one, and stores the reason.</summary>
    void Disconnect(string reason);

    /// <summary>Ends the connection and allows no new one.</summary>
    void Destroy();

    void UpdateDisconnectReason(string reason);

    void ResetDisconnectReason();

    void SubmitLogin(LoginInfo loginInfo);

    /// <summary>Logs in as a new guest.</summary>
    void SubmitGuestLogin();

    /// <summary>
    /// Sends a request that concerns no particular room. It is dropped if it needs an account and the player has none. The body
    /// is a message class, a key-value object or null.
    /// </summary>
    void Request(string command, object? body = null);

    /// <summary>Sends a request to the player's room.</summary>
    void RequestInRoom(string command, object? body = null);

    /// <summary>
    /// Sends a message to the other users in the room. They receive it through
    /// <see cref="SmartfoxServerConnector.ObjectReceived"/>.
    /// </summary>
    void SendToRoom(object body, bool sendToMySelf = false);

    /// <summary>Sets a variable of the player's own user, which the others at the table can read.</summary>
    void UpdateSfsUserVariable(string variableName, string value);
}
