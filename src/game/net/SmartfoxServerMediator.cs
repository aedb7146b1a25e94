using Zorvanta.Contract;
using Zorvanta.Contract.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Net;

public sealed class SmartfoxServerMediator(
    SmartfoxServerConnector connector, ISfsSerializer sfsSerializer, ISession session, Log log) : ISmartfoxServerMediator
{
    public string? DisconnectionReason { get; private set; }

    public bool IsPrivate => connector.Client.IsPrivate;

    SfsRoom? Room => connector.Client.JoinedRooms.FirstOrDefault();

    public bool IsConnected() => connector.Client.IsConnected;

    public bool IsLoggedIn => connector.IsLoggedIn;

    public bool IamPlayingOnlineMatch() => Room != null;

    public bool IsSeatedAt(SfsRoom room) => Room == room;

    public SfsUser? FindPlayerOnRoom(string username) => Room?.FindUser(username);

    public void Reconnect() => connector.Connect();

    public void Disconnect(string reason)
    {
        if (!IsConnected()) return;
        DisconnectionReason = reason;
        connector.Client.Disconnect();
    }

    public void Destroy() => connector.Destroy();

    public void UpdateDisconnectReason(string reason) => DisconnectionReason = reason;

    public void ResetDisconnectReason() => DisconnectionReason = null;

    public void SubmitLogin(LoginInfo loginInfo) => connector.SubmitLogin(loginInfo);

    public void SubmitGuestLogin() => SubmitLogin(new LoginInfo("", "", ""));

    public void Request(string command, object? body = null)
    {
        bool hasAccount = session.Player?.IamGuest() == false;
        if (body is IConfidential && !IsPrivate)
            log.Warning($"The connection isn't encrypted. The request \"{command}\" contains a secret and was not sent.");
        else if (hasAccount || !ExtensionRequestTypes.NeedAccount.Contains(command))
            connector.Send(command, client => client.Request(command, ToSfs(body)));
    }

    public void RequestInRoom(string command, object? body = null)
    {
        if (Room is { } room) connector.Send(command, client => client.Request(command, ToSfs(body), room));
    }

    public void SendToRoom(object body, bool sendToMySelf = false)
    {
        var message = ToSfs(body);
        connector.Send("object message", client => client.SendObject(message));
        if (sendToMySelf && connector.Client.MySelf is { } me) connector.ObjectReceived.Send(new(me.Name, message));
    }

    public void UpdateSfsUserVariable(string variableName, string value) =>
        connector.Send(variableName, client => client.SetUserVariable(variableName, value));

    SfsObject ToSfs(object? body) => body switch
    {
        SfsObject ready => ready,
        ISfsSerializable own => own.SfsSerialize(),
        _ => sfsSerializer.Serialize(body),
    };
}
