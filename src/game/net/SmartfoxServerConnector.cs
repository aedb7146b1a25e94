using Zorvanta.Contract.Account;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Net;

/// <summary>Owns the connection to the game server, and sends signals for what happens on it.</summary>
public sealed class SmartfoxServerConnector(
    ServerMessages messages, IConnectionFactory connections, ISFSConfig sfsConfig, ApplicationConfiguration appConfig,
    IEncripter encripter, INotificationManager notificationManager, TimeProvider time, MyTimer timer, Log log)
{
    /// <summary>The limit of messages handled in one frame. Further ones wait for the next frame.</summary>
    const int MessagesPerFrame = 1000;

    /// <summary>The lag in milliseconds that is assumed until the first measurement.</summary>
    const int LagOfNewConnection = 50;

    /// <summary>The timeout for a connection, in milliseconds. The server must have answered the handshake by then.</summary>
    const int ConnectionLimit = 10_000;

    /// <summary>The timeout for a log-in, in milliseconds.</summary>
    const int LoginLimit = 10_000;

    /// <summary>
    /// The timeout for a log-in with a password, which may have to wait until the server has checked those of others.
    /// </summary>
    const int PasswordLimit = 30_000;

    /// <summary>The protocol's value for a computer, as opposed to a phone.</summary>
    const string Device = "web_gl";

    LoginInfo? pendingLogin;
    int connectionLimit, loginLimit;
    bool isDestroyed, isLoggingIn;

    /// <summary>Sent with the round-trip time to the server in milliseconds.</summary>
    public Signal<int> LagMeasured { get; } = new();

    /// <summary>Sent when the game starts to open a connection.</summary>
    public Signal Connecting { get; } = new();

    public Signal Connected { get; } = new();
    public Signal ConnectionFailed { get; } = new();
    public Signal ConnectionLost { get; } = new();

    /// <summary>Sent with the body of the server's answer to a log-in.</summary>
    public Signal<SfsObject> LoginAnswered { get; } = new();

    /// <summary>Sent when the server has put the player into a room.</summary>
    public Signal<SfsRoom> RoomJoined { get; } = new();

    /// <summary>Sent when another user has entered the player's room.</summary>
    public Signal<SfsUser> UserEntered { get; } = new();

    public Signal<SfsUser> UserLeft { get; } = new();

    /// <summary>Sent for each message from another player in the room.</summary>
    public Signal<ObjectMessage> ObjectReceived { get; } = new();

    /// <summary>
    /// Developers can switch off sending and receiving, to test how the server and the game cope with lost messages.
    /// </summary>
    public bool IsSending { get; set; } = true;
    public bool IsReceiving { get; set; } = true;

    /// <summary>Replaced for every connection, so that no events of the previous one arrive any more.</summary>
    public SfsClient Client { get; private set; } = new(TimeProvider.System);

    /// <inheritdoc cref="ISmartfoxServerMediator.IsLoggedIn"/>
    public bool IsLoggedIn => pendingLogin == null && Client is { IsConnected: true, MySelf: not null };

    public void Connect()
    {
        if (isDestroyed) return;
        Client.Dispose();
        (pendingLogin, isLoggingIn) = (null, false);
        Client = CreateClient();
        Client.Connect(connections.Open(), sfsConfig.ZoneName());
        timer.ClearTimeout(connectionLimit);
        connectionLimit = timer.SetTimeout(() =>
        {
            Client.Dispose();
            OnConnectionFail("no answer");
        }, ConnectionLimit, persistent: true);
        Connecting.Send();
        log.Trace($"Sfs Connect: {sfsConfig.ServerName()}:{sfsConfig.ServerPort()}");
    }

    public void Destroy()
    {
        isDestroyed = true;
        timer.ClearTimeout(connectionLimit);
        Client.Dispose();
    }

    /// <summary>Logs in. A player who is already logged in is logged out first.</summary>
    public void SubmitLogin(LoginInfo loginInfo)
    {
        pendingLogin = loginInfo;
        // The previous log-in must be answered first.
        if (isLoggingIn) return;
        if (Client.MySelf == null) SubmitPendingLogin();
        else Client.Logout();
    }

    /// <summary>Sends a request, provided that the player is logged in.</summary>
    public void Send(string name, Action<SfsClient> request)
    {
        if (!IsSending) return;
        if (Client.MySelf == null)
        {
            log.Warning($"The request \"{name}\" was not sent: nobody is logged in.");
            return;
        }
        try
        {
            request(Client);
        }
        catch (SfsException error)
        {
            log.Error($"The request \"{name}\" could not be sent: {error.Message}");
        }
    }

    /// <summary>
    /// Handles everything that has arrived since the last frame. An error in one message doesn't stop the others.
    /// </summary>
    public void ProcessEvents()
    {
        for (int left = MessagesPerFrame; left > 0; left--)
        {
            try
            {
                if (!Client.ProcessNext()) return;
            }
            catch (Exception error)
            {
                log.Error(error);
            }
        }
    }

    SfsClient CreateClient()
    {
        var client = new SfsClient(time);
        client.Connected += OnConnection;
        client.ConnectionFailed += OnConnectionFail;
        client.ConnectionLost += OnConnectionLost;
        client.LoggedIn += OnLogin;
        client.LoginRefused += OnLoginError;
        client.LoggedOut += SubmitPendingLogin;
        client.RoomJoined += RoomJoined.Send;
        client.UserEntered += (_, user) => UserEntered.Send(user);
        client.UserLeft += (_, user) => UserLeft.Send(user);
        client.ExtensionResponse += (code, body) =>
        {
            if (IsReceiving) messages.Receive(code, body);
        };
        client.ObjectReceived += (sender, message) =>
        {
            if (IsReceiving) ObjectReceived.Send(new(sender.Name, message));
        };
        client.ModeratorMessage += notificationManager.PushModeratorNotification;
        client.LagMeasured += LagMeasured.Send;
        return client;
    }

    void OnConnection()
    {
        timer.ClearTimeout(connectionLimit);
        LagMeasured.Send(LagOfNewConnection);
        log.Trace("Connection Success");
        Connected.Send();
    }

    void OnConnectionFail(string reason)
    {
        timer.ClearTimeout(connectionLimit);
        LagMeasured.Send(LagOfNewConnection);
        log.Warning($"Connection Fail: {reason}");
        ConnectionFailed.Send();
    }

    void OnConnectionLost(ClosingReason reason)
    {
        log.Trace($"Connection was lost, Reason: {reason}");
        timer.SetTimeout(ConnectionLost.Send, 0, persistent: true);
    }

    void OnLogin(SfsObject answer)
    {
        // The lag isn't measured before the log-in. Without this value, the connection would seem dead after a slow log-in.
        LagMeasured.Send(LagOfNewConnection);
        isLoggingIn = false;
        if (pendingLogin != null)
        {
            Client.Logout();
            return;
        }
        Client.StartLagMonitor();
        LoginAnswered.Send(answer);
    }

    // After a failed log-in the connection is useless. Closing it makes the game open a new one.
    void OnLoginError(string error)
    {
        Client.Dispose();
        OnConnectionFail($"Login error: {error}");
    }

    void SubmitPendingLogin()
    {
        if (pendingLogin is not { } login) return;
        pendingLogin = null;
        if (!Client.IsConnected) return;
        if (!Client.IsPrivate && (login.Password.Length > 0 || login.SessionToken.Length > 0))
        {
            log.Warning("The connection isn't encrypted. No password or token is sent, and the player logs in as a guest.");
            login = new LoginInfo("", "", "");
        }
        isLoggingIn = true;
        Client.Login(login.Username, login.Password, new()
        {
            ["password"] = encripter.Encode(login.Password),
            ["sessiontoken"] = encripter.Encode(login.SessionToken),
            ["device"] = Device,
            ["clientversion"] = encripter.Encode(appConfig.AppVersion),
        });
        var client = Client;
        timer.ClearTimeout(loginLimit);
        loginLimit = timer.SetTimeout(() =>
        {
            if (client == Client && client is { IsConnected: true, MySelf: null }) OnLoginError("no answer");
        }, login.Password.Length > 0 ? PasswordLimit : LoginLimit, persistent: true);
    }
}
