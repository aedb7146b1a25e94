using Zorvanta.Contract.Account;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Net;

/// <summary>Owns the one connection to the game server, and tells what comes over it.</summary>
public sealed class SmartfoxServerConnector(
    ServerMessages messages, IServerLine serverLine, ISFSConfig sfsConfig, ApplicationConfiguration appConfig,
    IEncripter encripter, INotificationManager notificationManager, TimeProvider time, MyTimer timer, Log log)
{
    /// <summary>What a server sends beyond these waits for the next frame.</summary>
    const int MessagesPerFrame = 1000;

    /// <summary>Milliseconds; until the first measurement the line counts as a good one.</summary>
    const int LagOfNewConnection = 50;

    /// <summary>Milliseconds in which the server answers a log-in.</summary>
    const int LoginLimit = 10_000;

    /// <summary>A password may have to wait behind those of others.</summary>
    const int PasswordLimit = 30_000;

    /// <summary>The kind of device that others see as a computer.</summary>
    const string Device = "web_gl";

    LoginInfo? pendingLogin;
    int loginLimit;
    bool isDestroyed, isLoggingIn;

    /// <summary>Milliseconds to the server and back.</summary>
    public Signal<int> LagMeasured { get; } = new();

    /// <summary>A connection is being opened.</summary>
    public Signal Connecting { get; } = new();

    public Signal Connected { get; } = new();
    public Signal ConnectionFailed { get; } = new();
    public Signal ConnectionLost { get; } = new();

    /// <summary>The server has answered a log-in; with the answer's body.</summary>
    public Signal<SfsObject> LoginAnswered { get; } = new();

    /// <summary>The server has seated the player in a room.</summary>
    public Signal<SfsRoom> RoomJoined { get; } = new();

    /// <summary>Somebody else has come into the player's room.</summary>
    public Signal<SfsUser> UserEntered { get; } = new();

    public Signal<SfsUser> UserLeft { get; } = new();

    /// <summary>A message of another player in the room.</summary>
    public Signal<ObjectMessage> ObjectReceived { get; } = new();

    /// <summary>
    /// Developers switch these off to see how the game gets on without the server's messages, or the server without its.
    /// </summary>
    public bool IsSending { get; set; } = true;
    public bool IsReceiving { get; set; } = true;

    /// <summary>Replaced with every connection, so that the last one has nothing more to say.</summary>
    public SfsClient Client { get; private set; } = new(TimeProvider.System);

    /// <inheritdoc cref="ISmartfoxServerMediator.IsLoggedIn"/>
    public bool IsLoggedIn => pendingLogin == null && Client is { IsConnected: true, MySelf: not null };

    public void Connect()
    {
        if (isDestroyed) return;
        Client.Dispose();
        (pendingLogin, isLoggingIn) = (null, false);
        Client = CreateClient();
        Client.Connect(serverLine.Open(), sfsConfig.ZoneName());
        Connecting.Send();
        log.Trace($"Sfs Connect: {sfsConfig.ServerName()}:{sfsConfig.ServerPort()}");
    }

    public void Destroy()
    {
        isDestroyed = true;
        Client.Dispose();
    }

    /// <summary>Who is logged in is logged out first.</summary>
    public void SubmitLogin(LoginInfo loginInfo)
    {
        pendingLogin = loginInfo;
        // The one before has to be answered first.
        if (isLoggingIn) return;
        if (Client.MySelf == null) SubmitPendingLogin();
        else Client.Logout();
    }

    /// <summary>Lets a request out while the player is logged in.</summary>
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

    /// <summary>Handles all that has happened since the last frame. What goes wrong with one message stops no other.</summary>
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
        LagMeasured.Send(LagOfNewConnection);
        log.Trace("Connection Success");
        Connected.Send();
    }

    void OnConnectionFail(string reason)
    {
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
        // Nothing was measured before the log-in, however long it took: without this the line would count as silent.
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

    // Without an answer to the log-in there is no way on from here; a new connection is one.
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
            log.Warning("Others could listen on the way to this server: it gets no password and no token, only a guest.");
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
