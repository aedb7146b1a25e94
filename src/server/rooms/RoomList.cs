using Zorvanta.Protocol;

namespace Zorvanta.Server.Rooms;

/// <summary>The rooms of the server. Who makes one closes it.</summary>
public sealed class RoomList
{
    readonly Dictionary<int, Room> rooms = [];
    int lastId;

    public Room? Find(int id) => rooms.GetValueOrDefault(id);

    public Room? Find(string name) => rooms.Values.FirstOrDefault(room => room.Name == name);

    /// <summary>Set the variables before the first user joins: the game reads them only then.</summary>
    public Room Create(string name, int capacity, bool isOpen = false)
    {
        var room = new Room(++lastId, name, capacity) { IsOpen = isOpen };
        rooms.Add(room.Id, room);
        return room;
    }

    public void Close(Room room)
    {
        foreach (var session in room.Sessions.ToArray()) Leave(session);
        rooms.Remove(room.Id);
    }

    /// <summary>Takes the user out of his room first: the game speaks to the first room that it has joined.</summary>
    /// <param name="name">What the others there call him; what he is called everywhere without it.</param>
    public void Join(Session session, Room room, string? name = null)
    {
        Leave(session);
        room.Add(session, name ?? session.User!.Name);
    }

    public void Leave(Session session)
    {
        if (session.Room is { } room)
            room.Remove(session, Message.System(SystemAction.UserLeft, new() { ["r"] = room.Id, ["u"] = session.User!.Id }));
    }

    /// <summary>For a user who is gone from the server altogether.</summary>
    internal void Forget(Session session) =>
        session.Room?.Remove(session, Message.System(SystemAction.UserGone, new() { ["u"] = session.User!.Id }));
}
