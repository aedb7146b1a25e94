/*
 * Stands in for the game's server connection without any network: it notes connection, login and
 * command requests by name and answers a reconnection through the signals of the game's own
 * connector. That answer waits on the game's timer, so it arrives only when the test lets the game
 * run. Connected and logged in are one flag here, so login requests are noted and change nothing
 * else.
 */
using Zorvanta.Contract;
using Zorvanta.Game.Net;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Tests.Kernel;

/// <summary>A simulated server that answers in the next frame, unless <see cref="IsThere"/> is false.</summary>
sealed class TestServer(TestGame game) : ISmartfoxServerMediator, ISystemStatus
{
    bool isConnected;

    public bool IsThere { get; set; } = true;
    public List<string> Requests { get; } = [];

    public event Action<string, object?>? Requested;

    public string? DisconnectionReason { get; set; }

    public bool IsPrivate => true;

    public bool IsConnected() => isConnected;

    public bool IsLoggedIn => isConnected;

    public void Reconnect()
    {
        Requests.Add("connect");
        // IsThere is read when the callback runs, so a test can still change it after the call.
        // The flag is set before the signal goes out, so listeners already find the new state.
        game.Timer.SetTimeout(() =>
        {
            isConnected = IsThere;
            var connector = game.Get<SmartfoxServerConnector>();
            (IsThere ? connector.Connected : connector.ConnectionFailed).Send();
        }, 0, persistent: true);
    }

    public void Disconnect(string reason)
    {
        DisconnectionReason = reason;
        isConnected = false;
    }

    public void SubmitGuestLogin() => Requests.Add("guest");

    public void Request(string command, object? body = null)
    {
        // The time request is noted under a short name, while listeners of Requested get the real
        // command.
        Requests.Add(command == ExtensionRequestTypes.SERVER_DATETIME_REQUEST ? "time" : command);
        Requested?.Invoke(command, body);
    }

    public void RequestInRoom(string command, object? body = null) => Requests.Add(command);

    public void SendToRoom(object body, bool sendToMySelf = false) { }

    public void UpdateSfsUserVariable(string variableName, string value) { }

    public void SubmitLogin(LoginInfo loginInfo) => Requests.Add("login");

    public void UpdateDisconnectReason(string reason) => DisconnectionReason = reason;

    public void ResetDisconnectReason() => DisconnectionReason = null;

    public void Destroy() => isConnected = false;

    public bool IamPlayingOnlineMatch() => false;

    public bool IsSeatedAt(SfsRoom room) => false;

    public SfsUser? FindPlayerOnRoom(string username) => null;

    public bool IsOnBackground() => false;

    public int NetworkLagMillis() => 0;
}
