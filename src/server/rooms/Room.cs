using Zorvanta.Protocol;

namespace Zorvanta.Server.Rooms;

/// <summary>A room on the server: what its users see, and the connections of those who have one.</summary>
public sealed class Room
{
    readonly SfsRoom shown;
    readonly List<Session> sessions = [];

    internal Room(int id, string name, int capacity) => shown = new(id, name, capacity);

    public int Id => shown.Id;

    public string Name => shown.Name;

    /// <summary>Whether users may join by themselves; others are brought in by the server.</summary>
    public bool IsOpen { get; init; }

    public bool IsFull => shown.Users.Count >= shown.Capacity;

    /// <summary>All who are here, players of the computer included.</summary>
    public IReadOnlyList<SfsUser> Users => shown.Users;

    public IReadOnlyList<Session> Sessions => sessions;

    public SfsObject Variables => shown.Variables;

    /// <summary>Something is being worked out that concerns all: what the users say next waits.</summary>
    internal bool IsBusy { get; set; }

    /// <summary>Changes variables for all; a null value removes one.</summary>
    public void SetVariables(SfsObject changes)
    {
        SfsVariables.Update(shown.Variables, changes);
        Send(Message.System(SystemAction.RoomVariables, new() { ["r"] = Id, ["vl"] = SfsVariables.OfRoom(changes) }));
    }

    /// <summary>Seats a user without a connection.</summary>
    public void Seat(SfsUser user)
    {
        Send(Entered(user, Users.Count + 1));
        shown.Users.Add(user);
    }

    /// <summary>The user as the others here know him.</summary>
    public SfsUser UserOf(Session session) => shown.FindUser(session.User!.Id)!;

    public void Send(Message message, Func<Session, bool>? isFor = null) => Send(Session.Pack(message), isFor);

    /// <summary>Passes on what one user says to the others.</summary>
    public void Relay(Session from, Message message, Func<Session, bool>? isFor = null)
    {
        byte[] packet = Session.Pack(message);
        from.ChargeRelay(packet.Length);
        Send(packet, isFor);
    }

    /// <param name="name">What the others here call him.</param>
    internal void Add(Session session, string name)
    {
        Seat(session.User!.Called(name));
        sessions.Add(session);
        session.Room = this;
        SfsArray users = [.. Users.Select((user, index) => (SfsValue)user.ToArray(index + 1))];
        session.Send(Message.System(SystemAction.JoinRoom, new() { ["r"] = shown.ToArray(), ["ul"] = users }));
    }

    /// <param name="message">What all in the room are told, the leaving one included.</param>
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
