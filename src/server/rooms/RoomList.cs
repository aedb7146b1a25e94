using Zorvanta.Protocol;

namespace Zorvanta.Server.Rooms;

/// <summary>The rooms of the server. The code that creates a room must close it.</summary>
public sealed class RoomList
{
    readonly Dictionary<int, Room> rooms = [];
    int lastId;

    public Room? Find(int id) => rooms.GetValueOrDefault(id);

    public Room? Find(string name) => rooms.Values.FirstOrDefault(room => room.Name == name);

    /// <summary>Set the variables before the first user joins, as clients read them only then.</summary>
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

    /// <summary>
    /// Adds the user to a room, after removing them from their current one: clients only use the first room that they have
    /// joined.
    /// </summary>
    /// <param name="name">The user's name in this room; without it, their usual name.</param>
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

    /// <summary>Removes a user who has disconnected from the server.</summary>
    internal void Forget(Session session) =>
        session.Room?.Remove(session, Message.System(SystemAction.UserGone, new() { ["u"] = session.User!.Id }));
}
