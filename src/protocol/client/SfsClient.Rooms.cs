/*
 * Keeps the list of joined rooms and their users in step with the server's messages. ProcessNext
 * leads here through Handle, which passes on what it has no case for, and HandleRoom picks the
 * method for the action. Rooms and users are changed before the matching event is raised, so
 * handlers see the new state. The list is shared with the rest of the client: SendObject talks to
 * its last room, and ForgetLogin empties it.
 */
namespace Zorvanta.Protocol;

/// <summary>The rooms that the server has joined the user to, and who else is in them.</summary>
public sealed partial class SfsClient
{
    readonly List<SfsRoom> joinedRooms = [];

    public event Action<SfsRoom>? RoomJoined;

    public event Action<SfsRoom, SfsUser>? UserEntered;

    public event Action<SfsRoom, SfsUser>? UserLeft;

    /// <summary>In the order in which they were joined.</summary>
    public IReadOnlyList<SfsRoom> JoinedRooms => joinedRooms;

    void HandleRoom(SystemAction action, SfsObject parameters)
    {
        switch (action)
        {
            // A refused join carries "ec", matches no case and is dropped without an event.
            case SystemAction.JoinRoom when !parameters.Has("ec"):
                JoinRoom(parameters);
                break;
            case SystemAction.UserEntered:
                EnterRoom(parameters);
                break;
            case SystemAction.UserLeft when FindRoom(parameters) is { } room:
                LeaveRoom(room, parameters.Get<int>("u"));
                break;
            case SystemAction.UserGone:
                // Loops over a copy, because LeaveRoom takes the room off the list when the user
                // is the client's own.
                foreach (var room in joinedRooms.ToArray()) LeaveRoom(room, parameters.Get<int>("u"));
                break;
            case SystemAction.RoomVariables when FindRoom(parameters) is { } room:
                SfsVariables.Update(room.Variables, SfsVariables.Read(parameters.Get<SfsArray>("vl")));
                break;
            case SystemAction.UserVariables when FindUser(parameters.Get<int>("u")) is { } user:
                SfsVariables.Update(user.Variables, SfsVariables.Read(parameters.Get<SfsArray>("vl")));
                break;
            case SystemAction.Talk:
                Listen(parameters);
                break;
        }
    }

    void JoinRoom(SfsObject parameters)
    {
        var room = SfsRoom.From(parameters.Get<SfsArray>("r"));
        // Must run before the old entry of a rejoined room is removed, as Known may find its users
        // only there.
        foreach (var fields in parameters.Get<SfsArray>("ul")) room.Users.Add(Known(SfsUser.From(fields.As<SfsArray>())));
        joinedRooms.RemoveAll(joined => joined.Id == room.Id);
        joinedRooms.Add(room);
        RoomJoined?.Invoke(room);
    }

    void EnterRoom(SfsObject parameters)
    {
        var user = Known(SfsUser.From(parameters.Get<SfsArray>("u")));
        // A user who is already in the room causes no second event, but Known has updated the
        // variables by then.
        if (FindRoom(parameters) is { } room && room.FindUser(user.Id) == null)
        {
            room.Users.Add(user);
            UserEntered?.Invoke(room, user);
        }
    }

    void LeaveRoom(SfsRoom room, int userId)
    {
        if (room.FindUser(userId) is not { } user) return;
        room.Users.Remove(user);
        // When the client itself leaves, UserLeft is raised with a room that is no longer in
        // JoinedRooms.
        if (userId == MySelf?.Id) joinedRooms.Remove(room);
        UserLeft?.Invoke(room, user);
    }

    void Listen(SfsObject parameters)
    {
        switch ((TalkKind)parameters.Get<byte>("t"))
        {
            // The sender must be in the named room, otherwise the object is dropped.
            case TalkKind.Object when FindRoom(parameters)?.FindUser(parameters.Get<int>("u")) is { } sender:
                ObjectReceived?.Invoke(sender, parameters.Get<SfsObject>("p"));
                break;
            case TalkKind.Moderator:
                ModeratorMessage?.Invoke(parameters.Get<string>("m"));
                break;
        }
    }

    SfsRoom? FindRoom(SfsObject parameters)
    {
        int id = parameters.Get<int>("r");
        return joinedRooms.Find(room => room.Id == id);
    }

    SfsUser? FindUser(int id) =>
        MySelf?.Id == id ? MySelf : joinedRooms.Select(room => room.FindUser(id)).FirstOrDefault(user => user != null);

    /// <summary>Returns the known object for a user, so that a user is the same object in all rooms.</summary>
    SfsUser Known(SfsUser arrived)
    {
        // Keeps the old object and gives it the arrived variables, so references held by other
        // rooms stay valid.
        if (FindUser(arrived.Id) is not { } known) return arrived;
        SfsVariables.Update(known.Variables, arrived.Variables);
        return known;
    }
}
