using Zorvanta.Contract.Account;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Net;

public sealed class SmartfoxServerMediator : ISmartfoxServerMediator
{
    [Inject] public SmartfoxServerConnector Connector { get; set; } = null!;
    [Inject] public ISfsSerializer SfsSerializer { get; set; } = null!;
    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public Log Log { get; set; } = null!;

    public string? DisconnectionReason { get; private set; }

    public bool IsPrivate => Connector.Client.IsPrivate;

    SfsRoom? Room => Connector.Client.JoinedRooms.FirstOrDefault();

    public bool IsConnected() => Connector.Client.IsConnected;

    public bool IsLoggedIn => Connector.Client is { IsConnected: true, MySelf: not null };

    public bool IamPlayingOnlineMatch() => Room != null;

    public bool IsSeatedAt(SfsRoom room) => Room == room;

    public SfsUser? FindPlayerOnRoom(string username) => Room?.FindUser(username);

    public void Reconnect() => Connector.Connect();

    public void Disconnect(string reason)
    {
        if (!IsConnected()) return;
        DisconnectionReason = reason;
        Connector.Client.Disconnect();
    }

    public void Destroy() => Connector.Destroy();

    public void UpdateDisconnectReason(string reason) => DisconnectionReason = reason;

    public void ResetDisconnectReason() => DisconnectionReason = null;

    public void SubmitLogin(LoginInfo loginInfo) => Connector.SubmitLogin(loginInfo);

    public void SubmitGuestLogin() => SubmitLogin(new LoginInfo("", "", ""));

    public void Request(string command, object? body = null)
    {
        if (body is IConfidential && !IsPrivate)
            Log.Warning($"Others could listen on the way to this server: the request \"{command}\" with a secret was not sent.");
        else Connector.Send(command, client => client.Request(command, ToSfs(body)));
    }

    public void RequestAsPlayer(string command, object? body = null)
    {
        if (Session.Player is { } player && !player.IamGuest()) Request(command, body);
    }

    public void RequestInRoom(string command, object? body = null)
    {
        if (Room is { } room) Connector.Send(command, client => client.Request(command, ToSfs(body), room));
    }

    public void SendToRoom(object body, bool sendToMySelf = false)
    {
        var message = ToSfs(body);
        Connector.Send("object message", client => client.SendObject(message));
        if (sendToMySelf && Connector.Client.MySelf is { } me) Connector.ObjectReceived.Send(new(me.Name, message));
    }

    public void UpdateSfsUserVariable(string variableName, string value) =>
        Connector.Send(variableName, client => client.SetUserVariable(variableName, value));

    SfsObject ToSfs(object? body) => body switch
    {
        SfsObject ready => ready,
        ISfsSerializable own => own.SfsSerialize(),
        _ => SfsSerializer.Serialize(body),
    };
}
