using Zorvanta.Protocol;

namespace Zorvanta.Server.Rooms;

/// <summary>A room on the server: what its users see, and the sessions of those who are connected.</summary>
public sealed class Room
{
    readonly SfsRoom shown;
    readonly List<Session> sessions = [];

    internal Room(int id, string name, int capacity) => shown = new(id, name, capacity);

    public int Id => shown.Id;

    public string Name => shown.Name;

    /// <summary>Whether users may join by themselves. To other rooms only the server adds them.</summary>
    public bool IsOpen { get; init; }

    public bool IsFull => shown.Users.Count >= shown.Capacity;

    /// <summary>All users in the room, including house players.</summary>
    public IReadOnlyList<SfsUser> Users => shown.Users;

    public IReadOnlyList<Session> Sessions => sessions;

    public SfsObject Variables => shown.Variables;

    /// <summary>Whether the server is computing something for the whole room. Until then the users' requests wait.</summary>
    internal bool IsBusy { get; set; }

    /// <summary>Changes variables for all; a null value removes one.</summary>
    public void SetVariables(SfsObject changes)
    {
        SfsVariables.Update(shown.Variables, changes);
        Send(Message.System(SystemAction.RoomVariables, new() { ["r"] = Id, ["vl"] = SfsVariables.OfRoom(changes) }));
    }

    /// <summary>Adds a user who has no session.</summary>
    public void Seat(SfsUser user)
    {
        Send(Entered(user, Users.Count + 1));
        shown.Users.Add(user);
    }

    /// <summary>Returns the user as the others in the room see them.</summary>
    public SfsUser UserOf(Session session) => shown.FindUser(session.User!.Id)!;

    public void Send(Message message, Func<Session, bool>? isFor = null) => Send(Session.Pack(message), isFor);

    /// <summary>Sends a user's message to the others, and counts its size against the user's limit.</summary>
    public void Relay(Session from, Message message, Func<Session, bool>? isFor = null)
    {
        byte[] packet = Session.Pack(message);
        from.ChargeRelay(packet.Length);
        Send(packet, isFor);
    }

    /// <param name="name">The user's name in this room.</param>
    internal void Add(Session session, string name)
    {
        Seat(session.User!.Called(name));
        sessions.Add(session);
        session.Room = this;
        SfsArray users = [.. Users.Select((user, index) => (SfsValue)user.ToArray(index + 1))];
        session.Send(Message.System(SystemAction.JoinRoom, new() { ["r"] = shown.ToArray(), ["ul"] = users }));
    }

    /// <param name="message">The message to all users in the room, including the leaving one.</param>
    internal void Remove(Session session, Message message)
    {
        Send(message);
        sessions.Remove(session);
        shown.Users.Remove(UserOf(session));
        session.Room = null;
    }

    void Send(byte[] packet, Func<Session, bool>? isFor)
    {
        foreach (var session in sessions)
        {
            if (isFor?.Invoke(session) != false) session.Send(packet);
        }
    }

    Message Entered(SfsUser user, int place) =>
        Message.System(SystemAction.UserEntered, new() { ["r"] = Id, ["u"] = user.ToArray(place) });
}
