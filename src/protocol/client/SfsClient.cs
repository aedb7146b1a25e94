using System.Security.Cryptography;
using System.Text;

namespace Zorvanta.Protocol;

/// <summary>
/// The game's end of the protocol: connects, logs in and keeps the state of the rooms. Nothing happens by itself: events
/// are raised only by <see cref="ProcessNext"/>, on the thread that calls it.
/// </summary>
public sealed partial class SfsClient(TimeProvider time) : IDisposable
{
    Task<IConnection>? opening;
    IConnection? connection;
    LagMonitor? lagMonitor;
    ClosingReason? lossToReport;
    string zone = "";
    string sessionToken = "";
    int compressAbove = int.MaxValue;
    int longestPacket = Packet.Longest;

    public event Action? Connected;

    /// <summary>The connection could not be made; the text is for the log.</summary>
    public event Action<string>? ConnectionFailed;

    public event Action<ClosingReason>? ConnectionLost;

    /// <summary>With the data that the game server adds to its answer.</summary>
    public event Action<SfsObject>? LoggedIn;

    public event Action<string>? LoginRefused;

    public event Action? LoggedOut;

    public event Action<string, SfsObject>? ExtensionResponse;

    /// <summary>A message from another user of the room.</summary>
    public event Action<SfsUser, SfsObject>? ObjectReceived;

    public event Action<string>? ModeratorMessage;

    /// <summary>The round-trip time in milliseconds.</summary>
    public event Action<int>? LagMeasured;

    public bool IsConnected { get; private set; }

    /// <summary>Whether the connection is encrypted or local. Passwords and tokens are only sent over such connections.</summary>
    public bool IsPrivate => connection?.IsPrivate == true;

    /// <summary>The client's own user; null unless logged in.</summary>
    public SfsUser? MySelf { get; private set; }

    public void Connect(Task<IConnection> newConnection, string zoneName)
    {
        Dispose();
        (opening, zone) = (newConnection, zoneName);
    }

    public void Disconnect()
    {
        if (IsConnected) Lose(ClosingReason.Manual);
        else Dispose();
    }

    /// <summary>Ends the connection without raising an event.</summary>
    public void Dispose()
    {
        opening?.ContinueWith(opened => opened.Result.Dispose(), TaskContinuationOptions.OnlyOnRanToCompletion);
        connection?.Dispose();
        (opening, connection, lossToReport, IsConnected) = (null, null, null, false);
        ForgetLogin();
    }

    public void Login(string userName, string password, SfsObject parameters) => Send(Message.System(SystemAction.Login, new()
    {
        ["zn"] = zone,
        ["un"] = userName,
        ["pw"] = password == "" ? "" : Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(sessionToken + password))),
        ["p"] = parameters,
    }));

    public void Logout() => Send(Message.System(SystemAction.Logout));

    /// <summary>Sends a command to the zone, or to a room.</summary>
    public void Request(string command, SfsObject body, SfsRoom? room = null) =>
        Send(Message.Request(command, body, room?.Id));

    /// <summary>Sends an object to the other users of the room joined last.</summary>
    public void SendObject(SfsObject body)
    {
        if (joinedRooms.Count > 0)
        {
            Send(Message.System(
                SystemAction.Talk, new() { ["t"] = (byte)TalkKind.Object, ["r"] = joinedRooms[^1].Id, ["p"] = body }));
        }
    }

    public void SetUserVariable(string name, string value) => Send(Message.System(
        SystemAction.UserVariables, new() { ["vl"] = SfsVariables.OfUser(new() { [name] = value }) }));

    public void StartLagMonitor() => lagMonitor = new(time);

    /// <summary>Handles one event. Returns false if there is none left.</summary>
    public bool ProcessNext()
    {
        if (lossToReport is { } reason)
        {
            lossToReport = null;
            ConnectionLost?.Invoke(reason);
            return true;
        }
        if (opening is { IsCompleted: true }) return FinishOpening(opening);
        if (connection == null) return false;
        if (lagMonitor?.IsDue() == true) Send(Message.System(SystemAction.Lag));
        return Receive(connection);
    }

    bool FinishOpening(Task<IConnection> opened)
    {
        opening = null;
        if (opened.IsCompletedSuccessfully)
        {
            connection = opened.Result;
            Send(Message.System(SystemAction.Handshake, new() { ["api"] = "1.0.0", ["cl"] = "Zorvanta" }));
        }
        else
        {
            ConnectionFailed?.Invoke(opened.Exception?.InnerException?.Message ?? "the server doesn't answer");
        }
        return true;
    }

    bool Receive(IConnection current)
    {
        try
        {
            if (current.TryReceive(out var message))
            {
                if (message.IsExtension) HandleExtension(message.Parameters);
                else Handle(message.SystemAction, message.Parameters);
                return true;
            }
        }
        catch (SfsException) when (!current.IsOpen)
        {
            // An invalid message ended the connection, which is reported below.
        }
        if (current.IsOpen) return false;
        if (IsConnected) Lose(ClosingReason.Unknown);
        else GiveUp("the connection was closed before the handshake");
        return true;
    }

    void HandleExtension(SfsObject parameters) => ExtensionResponse?.Invoke(
        parameters.Get<string>("c"), parameters.TryGet<SfsObject>("p", out var body) ? body : []);

    void Handle(SystemAction action, SfsObject parameters)
    {
        switch (action)
        {
            case SystemAction.Handshake when parameters.Has("ec"):
                GiveUp($"the server refuses the handshake with error {parameters.Get<short>("ec")}");
                break;
            case SystemAction.Handshake:
                sessionToken = parameters.Get<string>("tk");
                compressAbove = parameters.Get<int>("ct");
                longestPacket = parameters.Get<int>("ms");
                IsConnected = true;
                Connected?.Invoke();
                break;
            case SystemAction.Login when parameters.TryGet<short>("ec", out short code):
                LoginRefused?.Invoke($"error {code}");
                break;
            case SystemAction.Login:
                MySelf = new(parameters.Get<int>("id"), parameters.Get<string>("un"), parameters.Get<short>("pi"));
                LoggedIn?.Invoke(parameters.TryGet<SfsObject>("p", out var data) ? data : []);
                break;
            case SystemAction.Logout:
                ForgetLogin();
                LoggedOut?.Invoke();
                break;
            case SystemAction.Lag when lagMonitor != null:
                LagMeasured?.Invoke(lagMonitor.Measure());
                break;
            case SystemAction.Closing:
                Lose((ClosingReason)parameters.Get<byte>("dr"));
                break;
            default:
                HandleRoom(action, parameters);
                break;
        }
    }

    void Send(Message message)
    {
        if (connection == null) return;
        byte[] packet = Packet.Write(message, compressAbove);
        if (packet.Length > longestPacket) throw new SfsException($"The server takes no packet of {packet.Length} bytes.");
        connection.Send(packet);
    }

    void GiveUp(string reason)
    {
        Dispose();
        ConnectionFailed?.Invoke(reason);
    }

    void Lose(ClosingReason reason)
    {
        Dispose();
        lossToReport = reason;
    }

    void ForgetLogin()
    {
        MySelf = null;
        lagMonitor = null;
        joinedRooms.Clear();
    }
}
