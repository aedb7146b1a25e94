using System.Security.Cryptography;
using Zorvanta.Contract;
using Zorvanta.Protocol;
using Zorvanta.Server.Accounts;
using Zorvanta.Server.Rooms;

namespace Zorvanta.Server;

/// <summary>Answers the requests of the protocol itself: the handshake, log-in and log-out, rooms and variables.</summary>
sealed class SystemRequests(GameServer server, Login login)
{
    const int LongestVariable = 100;

    /// <summary>The variables that users can set for themselves. Clients show them to the others in the match.</summary>
    static readonly string[] OwnVariables = [UserSfsVariables.DESIGN, UserSfsVariables.SECONDARY_DESIGN];

    public void Handle(Session session, SystemAction action, SfsObject parameters)
    {
        switch (action)
        {
            case SystemAction.Handshake when session.Token == null:
                session.Token = RandomNumberGenerator.GetHexString(32, lowercase: true);
                session.Send(Message.System(action, new()
                {
                    ["tk"] = session.Token,
                    ["ct"] = Session.CompressAbove,
                    ["ms"] = Session.LongestRequest,
                }));
                break;
            case SystemAction.Login when session.Token != null:
                login.Handle(session, parameters);
                break;
            case SystemAction.Logout:
                server.Logout(session);
                session.Send(Message.System(action));
                break;
            case SystemAction.Lag:
                session.Send(Message.System(action));
                break;
            case SystemAction.JoinRoom when session.User != null:
                Join(session, parameters);
                break;
            case SystemAction.LeaveRoom when session.User != null:
                server.Rooms.Leave(session);
                break;
            case SystemAction.Talk when session.Room is { } room && parameters.Get<byte>("t") == (byte)TalkKind.Object:
                Talk(session, room, parameters);
                break;
            case SystemAction.UserVariables when session.User != null:
                SetVariables(session, parameters.Get<SfsArray>("vl"));
                break;
        }
    }

    void Join(Session session, SfsObject parameters)
    {
        var room = parameters.TryGet<int>("i", out int id)
            ? server.Rooms.Find(id) : server.Rooms.Find(parameters.Get<string>("n"));
        if (room is not { IsOpen: true }) session.Refuse(SystemAction.JoinRoom, ErrorCode.NoSuchRoom);
        else if (room == session.Room) session.Refuse(SystemAction.JoinRoom, ErrorCode.AlreadyInRoom, session.User!.Name);
        else if (room.IsFull) session.Refuse(SystemAction.JoinRoom, ErrorCode.RoomFull, room.Name);
        else server.Rooms.Join(session, room);
    }

    static void Talk(Session session, Room room, SfsObject parameters)
    {
        // The user has left the room while the message was on its way.
        if (parameters.Get<int>("r") != room.Id) return;
        var message = Message.System(SystemAction.Talk, new()
        {
            ["t"] = (byte)TalkKind.Object,
            ["r"] = room.Id,
            ["u"] = session.User!.Id,
            ["p"] = parameters.Get<SfsObject>("p"),
        });
        if (parameters.TryGet<int[]>("rc", out int[]? receivers))
            room.Relay(session, message, to => to != session && receivers.Contains(to.User!.Id));
        else room.Relay(session, message, to => to != session);
    }

    void SetVariables(Session session, SfsArray list)
    {
        var changes = SfsVariables.Read(list);
        foreach (var (name, value) in changes)
        {
            if (!OwnVariables.Contains(name) || !value.IsNull && value.As<string>().Length > LongestVariable)
                throw new SfsException("A user cannot set a variable to this.");
        }
        if (changes.TryGet<string>(UserSfsVariables.SECONDARY_DESIGN, out string? cue) && !MayPlayWith(session, cue))
            changes.Remove(UserSfsVariables.SECONDARY_DESIGN);
        SfsVariables.Update(session.User!.Variables, changes);
        var message = Message.System(
            SystemAction.UserVariables, new() { ["u"] = session.User.Id, ["vl"] = SfsVariables.OfUser(changes) });
        if (session.Room is { } room) room.Relay(session, message);
        else session.Send(message);
    }

    /// <summary>Whether the player may use a cue, which the others in the match will see.</summary>
    bool MayPlayWith(Session session, string cue) => session.Account is { } account
        && server.Products.Catalogue.Cues.FindProduct(cue) is { } product
        && server.Products.Load(account.Id).IsProductActivable(product, server.Players.Find(account.Id).vipStatus);
}
